import { Component, computed, inject, input, linkedSignal, type OnInit, output, resource, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type FormControl, FormGroup, Validators } from '@angular/forms';
import locate from 'ionicons/locate.svg';
import search from 'ionicons/search.svg';
import { filter, firstValueFrom } from 'rxjs';
import { wait } from '../../base/wait';
import type { Place } from '../../device/place-search';
import { Position } from '../../device/position';
import { type Endereco, EnderecoProvider, type Estado, type Pais } from '../../services/endereco';
import type { Opcao } from '../../services/pessoa';
import { rowsOf } from '../../base/service-client';
import { type Id, soDigitos } from '../../base/values';
import { pageCover } from '../../screen/cover';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../components';
import {
  BRASIL,
  codigoDoPais,
  editado,
  type EnderecoEditado,
  enderecoDoCep,
  escolhida,
  formatoCep,
  paisDoLugar,
  tipoEndereco,
} from './endereco-regras';
import { campo } from '../fields/field-control';
import { PlaceField } from './place-field';

/** What the editor gives. An address that comes from a place brings it along. */
export interface Edicao {
  endereco: EnderecoEditado;
  lugar?: Place;
}

interface CampoEndereco {
  control: FormControl;
  label: string;
  opcoes?: Opcao[];
  mudar?: (id: Id) => void;
  /** Shares its row. */
  curto?: boolean;
}

/** The controls of what is typed in either form. */
const digitaveis = () => ({
  cep: campo(),
  logradouro: campo(),
  numero: campo(),
  complemento: campo(),
  bairro: campo(),
  cidadeNome: campo(),
});

const digitados = ({ logradouro, numero, complemento, bairro }: ReturnType<typeof digitaveis>): CampoEndereco[] => [
  { control: logradouro, label: 'Logradouro' },
  { control: numero, label: 'Número', curto: true },
  { control: complemento, label: 'Complemento', curto: true },
  { control: bairro, label: 'Bairro' },
];

/** The form of an address, as its country wants it. The page that holds it saves what it gives. */
@Component({
  selector: 'endereco-editor',
  imports: [ComponentsModule, PlaceField],
  templateUrl: 'endereco-editor.html',
  styleUrl: 'endereco-editor.css',
})
export class EnderecoEditor implements OnInit {
  readonly endereco = input<EnderecoEditado>({});
  /** Whose areas are offered. */
  readonly idInstituicao = input<Id | null>();
  readonly ocupado = input(false);
  /** Places are searched for in the chosen country only. */
  readonly soNoPais = input(true);
  /** Where the parts of a picked place come from; undefined when they are lost. */
  readonly lerLugar = input((lugar: Place): Promise<Place | undefined> => Promise.resolve(lugar));
  /** A postcode leaves the house number as it is. */
  readonly manterNumero = input(false);
  /** A postcode that names no street changes nothing, without a word. */
  readonly soCepDeRua = input(false);
  readonly exigePais = input(true);
  readonly comPosicao = input(false);
  /** For how many milliseconds the cover stays after the lists, or a postcode's address, have come. */
  readonly espera = input(0);
  readonly salvar = output<Edicao>();

  protected readonly form = new FormGroup({
    idPais: campo<Id>(Validators.required),
    ...digitaveis(),
    idRegiao: campo<Id>(),
    idEstado: campo<Id>(),
    estadoSigla: campo(),
    idCidade: campo<Id>(),
    latitude: campo<Id>(),
    longitude: campo<Id>(),
  });
  /** The plain address has controls of its own: a look at another country leaves the national one as it was. */
  protected readonly simples = new FormGroup({ ...digitaveis(), estadoNome: campo() });
  protected readonly icones = { locate, search };
  private readonly valores = toSignal(this.form.valueChanges);
  private readonly idPais = computed(() => this.valores()?.idPais);
  protected readonly tipo = computed(() => tipoEndereco(this.idPais()));
  protected readonly formatoCep = formatoCep;

  private readonly provider = inject(EnderecoProvider);
  private readonly position = inject(Position);
  private readonly screen = inject(Screen);
  private readonly cover = pageCover();

  private readonly listas = {
    paises: resource({ loader: () => this.provider.getPaises() }),
    regioes: resource({
      params: () => this.idInstituicao() || undefined,
      loader: ({ params }) => this.provider.getAreaRegiao(params),
    }),
    estados: resource({
      loader: async () => {
        const reply = await this.provider.getEstados(BRASIL);
        return reply && rowsOf(reply.estadoList);
      },
    }),
    cidades: resource({
      params: () => this.valores()?.idEstado || undefined,
      loader: ({ params }) => this.provider.getCidades(params),
    }),
  };
  private readonly carregando = toObservable(
    computed(() => Object.values(this.listas).some((lista) => lista.isLoading())),
  );
  protected readonly perdidas = computed(() =>
    Object.values(this.listas).filter((lista) => lista.status() === 'resolved' && lista.value() === undefined),
  );

  /** What the address itself names is there before the lists, and without them. */
  private readonly nomes = signal<Endereco>({});
  protected readonly paises = computed<Pais[]>(
    () => this.listas.paises.value() || opcao(this.nomes().idPais, this.nomes().paisNome),
  );
  protected readonly estados = computed<Estado[]>(
    () => this.listas.estados.value() || opcao(this.nomes().idEstado, this.nomes().estadoSigla),
  );
  protected readonly cidades = computed<Opcao[]>(
    () => this.listas.cidades.value() || opcao(this.nomes().idCidade, this.nomes().cidadeNome),
  );
  protected readonly regioes = computed<Opcao[]>(
    () => this.listas.regioes.value() || opcao(this.nomes().idRegiao, this.nomes().regiaoNome),
  );

  protected readonly campos = computed<CampoEndereco[]>(() => {
    const [nacional, simples] = [this.form.controls, this.simples.controls];
    switch (this.tipo()) {
      case 'nacional':
        return [
          { control: nacional.idRegiao, label: 'Área/Região', opcoes: this.regioes() },
          ...digitados(nacional),
          { control: nacional.idEstado, label: 'Estado', opcoes: this.estados(), mudar: (id) => this.mudarEstado(id) },
          { control: nacional.idCidade, label: 'Cidade', opcoes: this.cidades(), mudar: (id) => this.mudarCidade(id) },
        ];
      case 'simples':
        return [
          ...digitados(simples),
          { control: simples.estadoNome, label: 'Estado' },
          { control: simples.cidadeNome, label: 'Cidade' },
        ];
      case 'lugar':
        return [];
    }
  });

  /** A place counts for the country that it was searched in. */
  protected readonly lugar = linkedSignal<unknown, Place | undefined>({
    source: this.idPais,
    computation: () => undefined,
  });
  protected readonly pronto = computed(() => this.tipo() !== 'lugar' || Boolean(this.lugar()));
  protected readonly codigoPais = computed(() =>
    this.soNoPais() ? codigoDoPais(escolhida(this.paises(), this.idPais())) : undefined,
  );

  async ngOnInit() {
    if (!this.exigePais()) this.form.controls.idPais.clearValidators();
    this.nomes.set(this.endereco());
    this.form.patchValue({ idPais: null, ...this.endereco() });
    this.simples.patchValue(this.endereco());
    await this.covered('Carregando', this.carregadas());
  }

  private covered<T>(text: string, work: Promise<T>) {
    const espera = this.espera();
    void this.cover(
      text,
      work.then(() => (espera ? wait(espera) : undefined)),
    );
    return work;
  }

  private carregadas() {
    return firstValueFrom(this.carregando.pipe(filter((sim) => !sim)), { defaultValue: false });
  }

  protected recarregar() {
    for (const lista of this.perdidas()) lista.reload();
  }

  /** Only what is typed is looked up: the postcode of the address itself would empty its number. */
  protected async buscarCep(texto: string | null | undefined) {
    const digitos = soDigitos(texto);
    if (digitos.length !== 8) return;
    const cep = await this.covered('Buscando', this.provider.getCEP(digitos));
    if (this.soCepDeRua() && !(cep && cep.logradouro)) return;
    if (cep === false || cep === null) void this.screen.toast('CEP não encontrado');
    if (!cep || soDigitos(this.form.value.cep) !== digitos) return;
    const endereco = enderecoDoCep(cep);
    this.nomes.update((nomes) => ({ ...nomes, ...endereco }));
    this.form.patchValue(this.manterNumero() ? endereco : { ...endereco, numero: '' });
  }

  /** A city lies in one state only. Its name stays when the chosen state is the one that the address named. */
  private mudarEstado(id: Id) {
    const estadoSigla = escolhida(this.estados(), id)?.uf ?? '';
    const cidadeNome = estadoSigla === this.form.value.estadoSigla ? this.form.value.cidadeNome : '';
    this.nomes.update((nomes) => ({ ...nomes, idCidade: null }));
    this.form.patchValue({ estadoSigla, idCidade: null, cidadeNome });
  }

  private mudarCidade(id: Id) {
    this.form.patchValue({ cidadeNome: escolhida(this.cidades(), id)?.nome ?? '' });
  }

  protected async meuEndereco() {
    const sim = await this.screen.confirm('Atenção!', 'Deseja atualizar sua localização com base em seu local atual?', {
      no: 'Cancelar',
    });
    if (!sim) return;
    const posicao = await this.cover('Buscando', this.position.current());
    if (posicao) this.form.patchValue({ latitude: `${posicao.latitude}`, longitude: `${posicao.longitude}` });
    else void this.screen.toast('Não foi possível obter sua localização');
  }

  protected async escolher(lugar: Place | undefined) {
    const lido = lugar && (await this.lerLugar()(lugar));
    // Without a code the search covers the world: the place then brings its country along.
    const pais = lido && this.soNoPais() && !this.codigoPais() && paisDoLugar(lido, this.paises());
    if (pais) this.form.patchValue({ idPais: pais.id });
    this.lugar.set(lido);
  }

  protected enviar() {
    const campos = { ...this.form.getRawValue(), ...(this.tipo() === 'simples' && this.simples.getRawValue()) };
    const lugar = this.tipo() === 'lugar' ? this.lugar() : undefined;
    this.salvar.emit({ endereco: editado(this.endereco(), campos, this.paises(), lugar), lugar });
  }
}

function opcao(id: Id | null | undefined, nome: string | null | undefined) {
  return id && nome ? [{ id, nome, uf: nome }] : [];
}

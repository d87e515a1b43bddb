import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { PipesModule } from '../../pipes/pipes';
import { pageCover } from '../../screen/cover';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import {
  type Anos,
  type FamiliarImpressao,
  type OvelhinhaDaInstituicao,
  OvelhinhasProvider,
  type Recado,
} from '../../services/ovelhinhas';
import { ComponentsModule } from '../../widgets/components';
import { comEspera, esperar } from '../../widgets/ovelhinhas/esperas';
import { leitorDeEstacao } from '../../widgets/ovelhinhas/estacao';
import { temIdade, verificaTurmas } from '../../widgets/ovelhinhas/regras';

const desmarcado = { checked: false, id_ovelhinhas: null };

/** A guardian checks the children in, at the print station whose code is scanned. */
@Component({
  selector: 'page-ovelhinhas-imprimir-codigo',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'ovelhinhas-imprimir-codigo.html',
  styleUrl: 'ovelhinhas-imprimir-codigo.css',
})
export class OvelhinhasImprimirCodigoPage {
  readonly idade = input<Anos>();
  readonly ovelhinhas = input<OvelhinhaDaInstituicao[]>([]);
  readonly tokenInstituicao = input<string | null>();

  readonly familia = reading(
    'Carregando...',
    () =>
      comEspera(
        'resposta',
        this.ovelhinhasProvider.getFamiliares(true, this.idade(), this.idInstituicaoFiltroOvelhinha),
      ),
    {
      refused: () => this.screen.alert('Atenção', 'Nenhuma reunião encontrada', 'Ok').then(() => this.close()),
    },
  );
  readonly familiares = linkedSignal((): FamiliarImpressao[] =>
    rowsOf(this.familia()?.familiares).map((familiar) => ({ ...familiar, checked: Boolean(familiar.hasCadastro) })),
  );
  readonly hasChk = computed(() => this.familiares().some(({ checked, hasCadastro }) => checked && !hasCadastro));
  /** The row whose class is being chosen. */
  readonly familiarSelecionado = signal<FamiliarImpressao | undefined>(undefined);
  readonly ovelhinhasSelect = computed(() => verificaTurmas(this.ovelhinhas(), this.familiarSelecionado()?.idade));
  readonly disableBtn = signal(false);
  readonly temIdade = temIdade;
  readonly close = pageCloser();
  private readonly cover = pageCover();
  private readonly save = saver();
  private readonly lerEstacao = leitorDeEstacao();
  private readonly screen = inject(Screen);
  private readonly ovelhinhasProvider = inject(OvelhinhasProvider);
  private readonly idInstituicaoFiltroOvelhinha = this.ovelhinhasProvider.getInstituicaoFiltragem();

  travado({ error, hasCadastro }: FamiliarImpressao) {
    return Boolean(error) || hasCadastro != null;
  }

  validaCad({ error }: FamiliarImpressao) {
    if (error) void this.screen.toast('Pessoa não pode se cadastrar');
  }

  selecionarFamiliar(familiar: FamiliarImpressao) {
    if (familiar.checked) return void this.alterar(familiar, desmarcado);
    void this.cover('Carregando...', esperar('marcacao'));
    const [turma, outra] = verificaTurmas(this.ovelhinhas(), familiar.idade);
    const marcado = this.alterar(familiar, { checked: true, ...(turma && !outra ? { id_ovelhinhas: turma.id } : {}) });
    if (outra) this.familiarSelecionado.set(marcado);
    if (!turma) void this.screen.toast('Não foi encontrada nenhuma turma');
  }

  async radioChange(familiar: FamiliarImpressao, { id, id_reuniao }: OvelhinhaDaInstituicao) {
    this.familiarSelecionado.set(this.alterar(familiar, { id_ovelhinhas: id, id_reuniao }));
    await this.cover('Carregando...', esperar('escolha'));
    this.familiarSelecionado.set(undefined);
  }

  closeModal() {
    const familiar = this.familiarSelecionado();
    if (!familiar) return this.close();
    if (!familiar.id_ovelhinhas) this.alterar(familiar, desmarcado);
    this.familiarSelecionado.set(undefined);
  }

  async leitor() {
    const codigo = await this.lerEstacao(this.tokenInstituicao());
    if (!codigo) return;
    const { idPessoa } = this.familia()!;
    const marcados = this.familiares().filter(({ checked }) => checked);
    const inscrever = () =>
      this.ovelhinhasProvider.inscreverReuniao(idPessoa, marcados, codigo, this.idInstituicaoFiltroOvelhinha);
    const avisar = ({ message }: Recado) => esperar('recado').then(() => this.screen.alert('', message, 'fechar'));
    this.disableBtn.set(true);
    const salvo = await this.save('Imprimindo', inscrever, avisar);
    if (!salvo) return this.disableBtn.set(false);
    await avisar(salvo.reply);
    this.close();
  }

  private alterar(familiar: FamiliarImpressao, campos: Partial<FamiliarImpressao>) {
    const alterado = { ...familiar, ...campos };
    this.familiares.update((linhas) => linhas.map((linha) => (linha === familiar ? alterado : linha)));
    return alterado;
  }
}

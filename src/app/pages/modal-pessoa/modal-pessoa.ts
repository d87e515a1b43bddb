import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import business from 'ionicons/business.svg';
import calendar from 'ionicons/calendar.svg';
import call from 'ionicons/call.svg';
import camera from 'ionicons/camera.svg';
import gift from 'ionicons/gift.svg';
import heart from 'ionicons/heart.svg';
import logoWhatsapp from 'ionicons/logo-whatsapp.svg';
import mail from 'ionicons/mail.svg';
import maleFemale from 'ionicons/male-female.svg';
import navigate from 'ionicons/navigate.svg';
import person from 'ionicons/person.svg';
import phonePortrait from 'ionicons/phone-portrait.svg';
import qrCode from 'ionicons/qr-code.svg';
import { Camera } from '../../device/camera';
import { conversa, Links } from '../../device/links';
import { PipesModule } from '../../pipes/pipes';
import { type Contato, type Pessoa, PessoaProvider } from '../../services/pessoa';
import { UserProvider } from '../../services/user';
import { type Id, soDigitos } from '../../base/values';
import { idade } from '../../base/dates';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../../widgets/components';
import { Conta } from './conta';
import { cartoes, partesDoRotulo } from './entradas';
import { linhaEndereco, partes, visitante, type Visao } from './visao';

/** A person's record: one's own, or another's as far as institution, rights and opener allow. */
@Component({
  selector: 'page-modal-pessoa',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'modal-pessoa.html',
  styleUrl: 'modal-pessoa.css',
})
export class ModalPessoaPage implements OnInit {
  readonly idPessoa = input<Id>();
  /** The signed-in person's own record. */
  readonly meuCadastro = input<unknown>();
  /** Opened by a member of the person's group; or by somebody who may edit that group. */
  readonly membro = input<unknown>();
  readonly permissao = input<unknown>();

  /** Read again only after a save, which a page gone blank would seem to deny. */
  readonly resposta = reading('Carregando', () => this.pessoaProvider.getbyId(this.idPessoa()!), { keep: true });
  readonly status = signal('');
  readonly isControle = instituicaoConstants.BUSCAR_INTITUICOES === 2;

  readonly close = pageCloser();
  readonly conta = new Conta(this.close);
  readonly screen = inject(Screen);
  readonly links = inject(Links);
  protected readonly icones = {
    business,
    calendar,
    call,
    camera,
    gift,
    heart,
    logoWhatsapp,
    mail,
    maleFemale,
    navigate,
    person,
    phonePortrait,
    qrCode,
  };
  private readonly pessoaProvider = inject(PessoaProvider);
  private readonly userProvider = inject(UserProvider);
  private readonly camera = inject(Camera);

  private readonly visao = computed<Visao | undefined>(() => {
    const pessoa = this.resposta();
    // A person of another institution comes without an id.
    if (!pessoa?.id) return undefined;
    return {
      pessoa,
      meuCadastro: Boolean(this.meuCadastro()),
      membro: Boolean(this.membro()),
      permissao: Boolean(this.permissao()),
      usuario: this.userProvider,
      social: this.conta.social(),
    };
  });
  readonly tela = computed(() => {
    const visao = this.visao();
    return visao && { pessoa: visao.pessoa, mostra: partes(visao), cartoes: cartoes(visao) };
  });

  readonly outraInstituicao = computed(() => this.resposta()?.instituicao?.nome);
  readonly idade = idade;
  readonly linhaEndereco = linhaEndereco;
  readonly partesDoRotulo = partesDoRotulo;

  ngOnInit() {
    if (this.meuCadastro()) void this.conta.carregar();
    void this.lerStatus();
  }

  private async lerStatus() {
    if (!this.userProvider.hasConfig(189) || !this.userProvider.hasPermissao('PESSOA_VISUALIZAR')) return;
    const status = await this.pessoaProvider.getStatusPessoa(this.idPessoa()!);
    if (status && status.statusNome) this.status.set(`${status.statusPessoa}: ${status.statusNome}`);
  }

  private mudar(mudanca: Partial<Pessoa>) {
    this.resposta.update((pessoa) => ({ ...pessoa, ...mudanca }));
  }

  /** The address that opens a conversation with a mobile number. */
  conversa({ ddiTelCelular, telCelular }: Contato) {
    return conversa(`${soDigitos(ddiTelCelular) || '55'}${telCelular}`);
  }

  qrCode() {
    const pessoa = this.tela()?.pessoa;
    if (!pessoa) return;
    const { id, nome, instituicao } = pessoa;
    void this.screen.open('QrcodePage', { idPessoa: id, nome, idInstituicao: instituicao?.id });
  }

  async alterarFoto(pessoa: Pessoa) {
    // Safari on these devices offers camera and library by itself.
    if (instituicaoConstants.IS_PWA && /iphone|ipad|ipod/i.test(navigator.userAgent)) {
      const image = await this.camera.choose();
      const foto = image && (await this.screen.open('FotoPage', { browser: false, image, pessoa }));
      if (foto) this.mudar({ foto });
      return;
    }
    if (!(await this.screen.open('PessoaFotoPage', { pessoa }))) return;
    await this.resposta.again(null);
    void this.screen.toast('Foto atualizada com sucesso!');
  }

  async editarDados() {
    const pessoa = await this.resposta.current();
    // Without an id the form would register a new person.
    if (!pessoa?.id) return;
    const [form, titulo] = this.meuCadastro()
      ? ['APP_CAD_MEU', 'Editar Meu Cadastro']
      : visitante(pessoa)
        ? ['APP_CAD_VISIT', 'Edição de Visitante']
        : ['APP_CAD_MEMBRO', 'Edição de Pessoa'];
    const { id, idPessoaTipo, idInstituicao } = pessoa;
    await this.screen.open('FormGeradorPage', { form, titulo, idPessoa: id, idPessoaTipo, idInstituicao });
    // However it closed: the form saves a photo or an address on its own.
    await this.resposta.again(null);
  }

  async editarEndereco() {
    const pessoa = await this.resposta.current();
    if (!pessoa?.id) return;
    const endereco = await this.screen.open('PessoaEditEnderecoPage', { endereco: pessoa.endereco ?? {} });
    if (!endereco) return;
    void this.screen.toast('Endereço atualizado com sucesso!');
    this.mudar({ endereco });
  }

  async migrar() {
    const pessoa = await this.resposta.current();
    if (!pessoa?.id) return;
    if (!(await this.screen.open('PessoaMigrarPage', { pessoa }))) return;
    void this.lerStatus();
    await this.resposta.again(null);
  }

  carteirinhas({ apiKey }: Pessoa) {
    const host = ApiConfig.API_ANTIGA_URL.replace(/\/api\/.*/, '');
    const instituicao = this.userProvider.getTokenInstituicao();
    void this.links.open(`${host}/frontend/carteirinha/buscar-carteirinhas-usuario?p=${apiKey}&i=${instituicao}`);
  }
}

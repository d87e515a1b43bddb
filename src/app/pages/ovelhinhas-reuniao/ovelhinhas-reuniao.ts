import { afterNextRender, Component, inject, input } from '@angular/core';
import qrCode from 'ionicons/qr-code.svg';
import type { Answer, Pagina, Paginacao } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { Scanner } from '../../device/scanner';
import { pageCloser, saver } from '../../screen/page';
import { pagedReading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import {
  type Anos,
  OvelhinhasProvider,
  type ParticipanteOvelhinha,
  type ReuniaoOvelhinha,
} from '../../services/ovelhinhas';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { rowActions } from '../../widgets/lists/row-actions';
import { abertura } from '../../widgets/ovelhinhas/esperas';
import { leitorDeEstacao } from '../../widgets/ovelhinhas/estacao';
import { LinhaParticipante } from './linha-participante';

/** The staff's desk at one meeting: who is in the room, who brought them and who took them. */
@Component({
  selector: 'page-ovelhinhas-reuniao',
  imports: [ComponentsModule, LinhaParticipante],
  templateUrl: 'ovelhinhas-reuniao.html',
  styles:
    'ion-footer { display: flex; gap: 8px; padding-inline: 12px; } ion-footer ion-button { --padding-start: 6px; --padding-end: 6px; flex: 1; }',
})
export class OvelhinhasReuniaoPage {
  readonly reuniao = input<ReuniaoOvelhinha>();
  readonly idade = input<Anos>();

  readonly participantes = pagedReading(null, (paginacao) => this.loadParticipantes(paginacao), {
    firstPage: 0,
    key: 'id_participante',
    later: true,
  });
  readonly loaded = abertura();
  readonly qrCode = qrCode;
  readonly close = pageCloser();
  /** A scanned person, asked for until the platform has answered or the search text has changed. */
  private lido?: { id: Id; texto: string };
  private readonly save = saver();
  private readonly actions = rowActions();
  private readonly lerEstacao = leitorDeEstacao();
  private readonly scanner = inject(Scanner);
  private readonly usuario = inject(UserProvider);
  private readonly screen = inject(Screen);
  private readonly ovelhinhasProvider = inject(OvelhinhasProvider);

  constructor() {
    afterNextRender(() => this.reuniao() && this.participantes.start());
  }

  async leitor() {
    const codigo = await this.scanner.member();
    if (!codigo) return;
    this.lido = { id: codigo.busca, texto: this.participantes.text() };
    await this.participantes.again();
  }

  async removerParticipante({ id }: ReuniaoOvelhinha, { id_participante }: ParticipanteOvelhinha) {
    const recarregar = () => this.participantes.again();
    const pergunta = { title: 'Atenção', message: 'Deseja realmente remover essa pessoa?', refused: recarregar };
    if (!(await this.actions.remove(pergunta, () => this.ovelhinhasProvider.removerParticipante(id, id_participante))))
      return;
    this.participantes.remove((outro) => mesmoId(outro.id_participante, id_participante));
    await recarregar();
  }

  async imprimir({ id_ovelhinhas }: ReuniaoOvelhinha, participante: ParticipanteOvelhinha) {
    if (!(await this.screen.confirm('Atenção', 'Deseja realmente reimprimir essa etiqueta?'))) return;
    const codigo = await this.lerEstacao(this.usuario.getTokenInstituicao());
    if (!codigo) return;
    const dados = {
      idCrianca: participante.id_participante,
      idOvelhinhas: id_ovelhinhas,
      idResponsavelCrianca: participante.id_pessoa_entrada,
      idReuniao: participante.id_reuniao,
    };
    const salvo = await this.save('Carregando', () =>
      this.ovelhinhasProvider.imprimirEtiquetaParticipante(dados, codigo),
    );
    if (salvo?.reply) void this.screen.toast('Imprimindo');
  }

  detalhes(participante: ParticipanteOvelhinha) {
    void this.screen.open('OvelhinhasDetalhesParticipantePage', { participante });
  }

  async saida({ id }: ReuniaoOvelhinha, participante: ParticipanteOvelhinha) {
    if (!(await this.screen.open('OvelhinhasAddResponsavelPage', { idReuniao: id, participante, isSaida: true })))
      return;
    await this.participantes.again();
    // The rows from before would show the child as still in the room, and offer the same way out again.
    if (this.participantes.state() === 'lost') this.participantes.rows.set([]);
  }

  async addParticipante() {
    const adicionou = await this.screen.open('OvelhinhasAddResponsavelPage', {
      idReuniao: this.reuniao()?.id,
      idOvelhinha: this.reuniao()?.id_ovelhinhas,
      idade: this.idade(),
      reCheck: true,
      idInstituicaoFiltro: this.ovelhinhasProvider.getInstituicaoFiltragem(),
    });
    if (adicionou) await this.participantes.again();
  }

  addFoto() {
    void this.screen.open('GrupoAdmImagemPage', { idGrupo: this.reuniao()?.id ?? '', entidade: 'Ovelhinhas' });
  }

  private async loadParticipantes(paginacao: Paginacao): Promise<Answer<Pagina<'pessoas', ParticipanteOvelhinha>>> {
    const { text } = this.participantes;
    if (this.lido?.texto !== text()) this.lido = undefined;
    const { lido } = this;
    // The name of the child scanned before would hide this one.
    const filtro = { q: lido ? '' : text(), id: lido?.id, t: 0, idReuniao: this.reuniao()?.id };
    const pagina = await this.ovelhinhasProvider.getParticipantesReuniao(filtro, paginacao);
    if (pagina !== undefined && lido && lido === this.lido) {
      this.lido = undefined;
      // A name that stayed over no rows would tell of that child as missing.
      text.set((pagina && pagina.pessoas[0]?.nome) || '');
    }
    return pagina;
  }
}

import { TestBed } from '@angular/core/testing';
import { Screen } from '../../screen/screen';
import { GrupoProvider } from '../../services/grupo';
import { MensagemProvider } from '../../services/mensagem';
import { UserProvider } from '../../services/user';
import { GrupoDetalhesPage } from './grupo-detalhes';

const grupo = {
  id: '4',
  nome: 'Semente',
  permissaoEditar: true,
  participantes: [{ id: 1, nome: 'Ana' }],
  mensagens: [{ id: 9, titulo: 'Aviso' }],
  proximaReuniao: { id: 7 },
};

/** The page on a tab, with the pages that it opens closing one after the other with these results. */
async function abrir(aba: string, resultados: unknown[]) {
  const open = vi.fn(async () => resultados.shift());
  const getGrupoDetalhes = vi.fn(async () => structuredClone(grupo));
  const nada = async () => false;
  TestBed.overrideProvider(Screen, {
    useValue: { open, openNamed: open, during: (_: unknown, work: unknown) => work },
  });
  TestBed.overrideProvider(UserProvider, { useValue: { hasConfig: (chave: number) => chave === 119 } });
  TestBed.overrideProvider(GrupoProvider, {
    useValue: { getGrupoDetalhes, buscarGrupoEndereco: nada, getHierarquia: nada, frequenciaParticipante: nada },
  });
  const getInicioMensagens = vi.fn();
  TestBed.overrideProvider(MensagemProvider, { useValue: { getInicioMensagens } });
  const fixture = TestBed.createComponent(GrupoDetalhesPage);
  for (const [nome, valor] of Object.entries({ id: 4, tipo: '2', aba })) fixture.componentRef.setInput(nome, valor);
  const pagina: HTMLElement = fixture.nativeElement;

  async function tocar(rotulo: string) {
    const alvo = await vi.waitUntil(() =>
      [...pagina.querySelectorAll<HTMLElement>('ion-item')].find((item) => item.textContent.includes(rotulo)),
    );
    alvo.click();
    // Every page closes at once, so all is done before the next task.
    await new Promise((done) => setTimeout(done));
    await fixture.whenStable();
  }
  return {
    pagina,
    tocar,
    open,
    getInicioMensagens,
    aberto: fixture.componentInstance.aberto,
    recargas: () => getGrupoDetalhes.mock.calls.length - 1,
  };
}

const idReuniao = 7;
const passos = ['ParticipantesPresenca', 'VisitantesPresenca', 'GerenciarEsporadico', 'Resumo'].map((passo) => [
  `Grupo${passo}Page`,
  { idReuniao },
]);

it.each([
  ['Presença Participantes', [true, true, true], passos, 1],
  ['Presença Participantes', [true, 'true'], passos.slice(0, 2), 0],
  ['Observação da Reunião', [false], passos.slice(3), 0],
  ['Editar Reunião', [{}], [['GrupoAddReuniaoPage', { idGrupo: 4, idReuniao }]], 1],
  ['Fotos da Reunião', [true], [['GrupoAdmImagemPage', { idGrupo: idReuniao }]], 0],
  ['Gerenciar Reuniões', [], [['GrupoGerenciarReunioesPage', { idGrupo: 4, tipo: 'ministerio' }]], 1],
  ['Gerenciar Visitantes', ['migracao'], [['GrupoGerenciarVisitantesPage', { idGrupo: 4, visitantes: [] }]], 1],
])('%s, whose pages close with %j', async (rotulo, resultados, abertas, vezes) => {
  const { tocar, open, recargas } = await abrir('gerenciar', [...resultados]);
  await tocar(rotulo);
  expect(open.mock.calls).toEqual(abertas);
  expect(recargas()).toBe(vezes);
});

it('takes the roster’s list without asking again', async () => {
  const { tocar, aberto, recargas } = await abrir('gerenciar', [[]]);
  await tocar('Gerenciar Participantes');
  expect([aberto.grupo()?.participantes, recargas()]).toEqual([[], 0]);
});

it('marks a message as read once its page gives the time', async () => {
  const { pagina, tocar, open, recargas } = await abrir('mensagem', [undefined, '2026-03-05 10:00:00']);
  await tocar('Aviso');
  expect(pagina.querySelector('.nova')).not.toBeNull();
  await tocar('Aviso');
  expect([pagina.querySelector('.nova'), recargas()]).toEqual([null, 0]);
  expect(open).toHaveBeenLastCalledWith('GrupoMensagemPage', { idMensagem: 9, idGrupo: 4 });
});

it('has the home screen’s count renewed after an unread message, however its page closes', async () => {
  const { tocar, getInicioMensagens } = await abrir('mensagem', [undefined, '2026-03-05 10:00:00']);
  for (const vezes of [1, 2, 2]) {
    await tocar('Aviso');
    expect(getInicioMensagens).toHaveBeenCalledTimes(vezes);
  }
});

// The network, level by level: each person sees the nodes they are in charge of, and all beneath.
import type { NoRede } from '../../src/app/services/grupo.ts';
import { type Api, Recusa } from '../api.ts';
import type { Dados } from '../platform.ts';
import { caminho } from './dados.ts';
import { supervisiona } from './direitos.ts';
import { participantes } from './linhas.ts';
import type { GrupoDemo, Rede } from './tipos.ts';

const [pessoas, grupos] = ['fas fa-user', 'fas fa-people-group'];

export function rede(api: Api, dados: Dados) {
  function noDaRede(rede: Rede): NoRede {
    // A group counts when this node is anywhere on the path of its own node, so the totals take in
    // the lower levels too.
    const abaixo = dados.grupos.filter((grupo) => caminho(dados.redes, grupo.idGrupoHierarquia).includes(rede));
    // People are gathered by id, so somebody in two groups counts once: two groups of ten that
    // share three people make 17.
    const gente = new Set(abaixo.flatMap((grupo) => participantes(dados, grupo)).map(({ id }) => id));
    return {
      id: `${rede.id}-hierarquia-${rede.idPai ?? 0}`,
      text: rede.nome,
      icon: 'fas fa-sitemap',
      iconG: grupos,
      totais: { totalPessoas: gente.size, totalGrupos: abaixo.length },
    };
  }
  const noDoGrupo = (grupo: GrupoDemo): NoRede => ({
    id: `${grupo.id}-grupo-${grupo.idGrupoHierarquia}-${grupo.idGrupoTipo}-${grupo.tipo}`,
    text: grupo.nome,
    icon: 'fas fa-people-roof',
    participantes: participantes(dados, grupo).length,
  });

  api.post('/hierarquia/node-funcao', ({ pessoa: quem, body }) => {
    const minhas = dados.redes.filter(({ id }) => supervisiona(dados, quem, id));
    if (body.nodeId === '#') {
      // A node whose parent is also the person's is left out here, since it appears when that
      // parent is opened.
      const topo = minhas.filter(
        ({ tipo, idPai }) => tipo === Number(body.grupoMinisterio) && !supervisiona(dados, quem, idPai),
      );
      return topo.length ? { children: topo.map((uma) => ({ ...noDaRede(uma), iconP: pessoas })) } : {};
    }
    // The id is rebuilt and compared whole, so its format must stay the same between calls. The
    // letter comes from the kind: 1 is 'g', 2 is 'm', 3 is 'e'.
    const pai = minhas.find((uma) => noDaRede(uma).id === body.nodeId && 'gme'[uma.tipo - 1] === body.tipo);
    if (!pai) throw new Recusa('Você não tem acesso a esta rede');
    // Only direct children are sent, networks before groups; lower levels wait until their own
    // node is opened.
    return [
      ...dados.redes.filter(({ idPai }) => idPai === pai.id).map(noDaRede),
      ...dados.grupos.filter(({ idGrupoHierarquia }) => idGrupoHierarquia === pai.id).map(noDoGrupo),
    ].map((no) => ({ ...no, icons: pessoas }));
  });
}

// Every page by its name. Its file is loaded when it is first opened.

export const pages = {
  // A loader runs its import() only when it is called, and resolves to the class itself, since
  // then() takes the named export out of the module. The path is a literal, so that the bundler
  // can tell at build time which file to split off. This page's route is "aceite-privacidade", but
  // routedPage passes over it as one of the roots, so an address ending in "/#/aceite-privacidade"
  // opens nothing over the first screen.
  AceitePrivacidadePage: () =>
    import('../pages/aceite-privacidade/aceite-privacidade').then((m) => m.AceitePrivacidadePage),
  // The module system keeps a module once it has loaded, so a second call resolves to the same
  // class without running the file again. A load that fails, say without a network, comes back as
  // a rejected promise; no loader here catches it, so that is left to whoever called.
  AcompanhamentoAddPage: () =>
    import('../pages/acompanhamento-add/acompanhamento-add').then((m) => m.AcompanhamentoAddPage),
  AcompanhamentoAddPartPage: () =>
    import('../pages/acompanhamento-add-part/acompanhamento-add-part').then((m) => m.AcompanhamentoAddPartPage),
  // Each capital after the first begins a new word of the route, so a shortened word in the key is
  // shortened in the address too: "AcompanhamentoAddRespPage" becomes "acompanhamento-add-resp".
  AcompanhamentoAddRespPage: () =>
    import('../pages/acompanhamento-add-resp/acompanhamento-add-resp').then((m) => m.AcompanhamentoAddRespPage),
  AcompanhamentoFilhosHistoricoPage: () =>
    import('../pages/acompanhamento-filhos-historico/acompanhamento-filhos-historico').then(
      (m) => m.AcompanhamentoFilhosHistoricoPage,
    ),
  AcompanhamentoFilhosPage: () =>
    import('../pages/acompanhamento-filhos/acompanhamento-filhos').then((m) => m.AcompanhamentoFilhosPage),
  AcompanhamentoFiltroHistoricoPage: () =>
    import('../pages/acompanhamento-filtro-historico/acompanhamento-filtro-historico').then(
      (m) => m.AcompanhamentoFiltroHistoricoPage,
    ),
  AcompanhamentoFiltroPage: () =>
    import('../pages/acompanhamento-filtro/acompanhamento-filtro').then((m) => m.AcompanhamentoFiltroPage),
  AcompanhamentoFinalizarPage: () =>
    import('../pages/acompanhamento-finalizar/acompanhamento-finalizar').then((m) => m.AcompanhamentoFinalizarPage),
  AcompanhamentoGerenciarPage: () =>
    import('../pages/acompanhamento-gerenciar/acompanhamento-gerenciar').then((m) => m.AcompanhamentoGerenciarPage),
  AcompanhamentoHistoricoPage: () =>
    import('../pages/acompanhamento-historico/acompanhamento-historico').then((m) => m.AcompanhamentoHistoricoPage),
  // routedPage compares whole routes, so the short "acompanhamento" finds this entry alone, though
  // many keys before and after it begin with the same word. A search by prefix would stop at
  // AcompanhamentoAddPage, the first of them.
  AcompanhamentoPage: () => import('../pages/acompanhamento/acompanhamento').then((m) => m.AcompanhamentoPage),
  AcompanhamentoPartDetPage: () =>
    import('../pages/acompanhamento-part-det/acompanhamento-part-det').then((m) => m.AcompanhamentoPartDetPage),
  AcompanhamentoPessoaPage: () =>
    import('../pages/acompanhamento-pessoa/acompanhamento-pessoa').then((m) => m.AcompanhamentoPessoaPage),
  AcompanhamentoReagendarPage: () =>
    import('../pages/acompanhamento-reagendar/acompanhamento-reagendar').then((m) => m.AcompanhamentoReagendarPage),
  // For "/#/alterar-senha" two answers work together: firstScreen has no rule for this route and
  // picks its screen by the session as usual, and routedPage names this page to open over it.
  // routedPage itself looks neither at the session nor at IS_PWA.
  AlterarSenhaPage: () => import('../pages/alterar-senha/alterar-senha').then((m) => m.AlterarSenhaPage),
  AniversariantesGrupoPage: () =>
    import('../pages/aniversariantes-grupo/aniversariantes-grupo').then((m) => m.AniversariantesGrupoPage),
  AniversariantesPage: () => import('../pages/aniversariantes/aniversariantes').then((m) => m.AniversariantesPage),
  AnotacaoAddPage: () => import('../pages/anotacao-add/anotacao-add').then((m) => m.AnotacaoAddPage),
  AnotacaoEditPage: () => import('../pages/anotacao-edit/anotacao-edit').then((m) => m.AnotacaoEditPage),
  AnotacaoListPage: () => import('../pages/anotacao-list/anotacao-list').then((m) => m.AnotacaoListPage),
  // Only the name is put in small letters, not the address: "/#/biblia" finds this page and
  // "/#/Biblia" finds none.
  BibliaPage: () => import('../pages/biblia/biblia').then((m) => m.BibliaPage),
  BuscarPessoaPage: () => import('../pages/buscar-pessoa/buscar-pessoa').then((m) => m.BuscarPessoaPage),
  CadastroBuscaCodigoPage: () =>
    import('../pages/cadastro-busca-codigo/cadastro-busca-codigo').then((m) => m.CadastroBuscaCodigoPage),
  CadastroBuscaControlePage: () =>
    import('../pages/cadastro-busca-controle/cadastro-busca-controle').then((m) => m.CadastroBuscaControlePage),
  // Keys keep to letters without accents, and so do the routes made from them. That matters
  // because the address is compared as it stands, without decoding: an accented letter would
  // arrive there percent-encoded and never equal the one in a key.
  ConfiguracaoPage: () => import('../pages/configuracao/configuracao').then((m) => m.ConfiguracaoPage),
  // The route "contribua-pagamento" is not "contribua" to checkIsContribua, which wants the whole
  // route. With a stored session such an address therefore starts at HomeCustomPage, and this page
  // is the one to open over it.
  ContribuaPagamentoPage: () =>
    import('../pages/contribua-pagamento/contribua-pagamento').then((m) => m.ContribuaPagamentoPage),
  // firstScreen picks this page when a session is stored, no link value decides first and the
  // route is exactly "contribua"; "contribua/" with a slash at the end already leads to
  // HomeCustomPage. GivingLink.follow counts on that: it stores its three values, puts
  // "/#/contribua" in the address and reloads. That text, the one in checkIsContribua and this key
  // have to change together. As a root, the page isn't named by routedPage as well, so it doesn't
  // open a second time over itself.
  ContribuaPage: () => import('../pages/contribua/contribua').then((m) => m.ContribuaPage),
  ContribuaPlanoPage: () => import('../pages/contribua-plano/contribua-plano').then((m) => m.ContribuaPlanoPage),
  ContribuaRecorrenteDetalhesPage: () =>
    import('../pages/contribua-recorrente-detalhes/contribua-recorrente-detalhes').then(
      (m) => m.ContribuaRecorrenteDetalhesPage,
    ),
  ContribuicoesContasBancariasPage: () =>
    import('../pages/contribuicoes-contas-bancarias/contribuicoes-contas-bancarias').then(
      (m) => m.ContribuicoesContasBancariasPage,
    ),
  ContribuicoesDetalhesPage: () =>
    import('../pages/contribuicoes-detalhes/contribuicoes-detalhes').then((m) => m.ContribuicoesDetalhesPage),
  // The same two words as in MinhasContribuicoesPage, turned round, make a page of its own with a
  // route of its own: "contribuicoes-minhas" here and "minhas-contribuicoes" there.
  ContribuicoesMinhasPage: () =>
    import('../pages/contribuicoes-minhas/contribuicoes-minhas').then((m) => m.ContribuicoesMinhasPage),
  ContribuicoesMinhasParcelasPage: () =>
    import('../pages/contribuicoes-minhas-parcelas/contribuicoes-minhas-parcelas').then(
      (m) => m.ContribuicoesMinhasParcelasPage,
    ),
  ContribuicoesPage: () => import('../pages/contribuicoes/contribuicoes').then((m) => m.ContribuicoesPage),
  CultoDetalhesPage: () => import('../pages/culto-detalhes/culto-detalhes').then((m) => m.CultoDetalhesPage),
  CultoFiltroPage: () => import('../pages/culto-filtro/culto-filtro').then((m) => m.CultoFiltroPage),
  CultoListaPresencaEncarregadosPage: () =>
    import('../pages/culto-lista-presenca-encarregados/culto-lista-presenca-encarregados').then(
      (m) => m.CultoListaPresencaEncarregadosPage,
    ),
  CultoListaPresencaPage: () =>
    import('../pages/culto-lista-presenca/culto-lista-presenca').then((m) => m.CultoListaPresencaPage),
  CultoPage: () => import('../pages/culto/culto').then((m) => m.CultoPage),
  DocumentosPage: () => import('../pages/documentos/documentos').then((m) => m.DocumentosPage),
  // An abbreviation takes a single capital in a key. "EditorHtmlPage" gives "editor-html", while
  // "EditorHTMLPage" would give "editor-h-t-m-l", since segment puts a hyphen before every capital
  // but one at the start.
  EditorHtmlPage: () => import('../pages/editor-html/editor-html').then((m) => m.EditorHtmlPage),
  EncontroNotaPessoaPage: () =>
    import('../pages/encontro-nota-pessoa/encontro-nota-pessoa').then((m) => m.EncontroNotaPessoaPage),
  EncontroPage: () => import('../pages/encontro/encontro').then((m) => m.EncontroPage),
  EncontroProgramacaoPage: () =>
    import('../pages/encontro-programacao/encontro-programacao').then((m) => m.EncontroProgramacaoPage),
  EncontrosPassadosPage: () =>
    import('../pages/encontros-passados/encontros-passados').then((m) => m.EncontrosPassadosPage),
  EnqueteIniciarPage: () => import('../pages/enquete-iniciar/enquete-iniciar').then((m) => m.EnqueteIniciarPage),
  EnqueteListaPage: () => import('../pages/enquete-lista/enquete-lista').then((m) => m.EnqueteListaPage),
  EnquetePerguntasPage: () =>
    import('../pages/enquete-perguntas/enquete-perguntas').then((m) => m.EnquetePerguntasPage),
  EnqueteResultadoPage: () =>
    import('../pages/enquete-resultado/enquete-resultado').then((m) => m.EnqueteResultadoPage),
  EscalaGrupoPage: () => import('../pages/escala-grupo/escala-grupo').then((m) => m.EscalaGrupoPage),
  EscalaPage: () => import('../pages/escala/escala').then((m) => m.EscalaPage),
  EscalaPessoaFuncaoPage: () =>
    import('../pages/escala-pessoa-funcao/escala-pessoa-funcao').then((m) => m.EscalaPessoaFuncaoPage),
  EscalaPessoaPage: () => import('../pages/escala-pessoa/escala-pessoa').then((m) => m.EscalaPessoaPage),
  EventoDetalhesInscricaoPage: () =>
    import('../pages/evento-detalhes-inscricao/evento-detalhes-inscricao').then((m) => m.EventoDetalhesInscricaoPage),
  // An address yields a name and nothing else: routedPage returns "EventoDetalhesPage" without
  // params, whereas firstScreen can send params along with a page that it picks.
  EventoDetalhesPage: () => import('../pages/evento-detalhes/evento-detalhes').then((m) => m.EventoDetalhesPage),
  EventoGerenciarAvaliacaoPage: () =>
    import('../pages/evento-gerenciar-avaliacao/evento-gerenciar-avaliacao').then(
      (m) => m.EventoGerenciarAvaliacaoPage,
    ),
  EventoGerenciarCheckPage: () =>
    import('../pages/evento-gerenciar-check/evento-gerenciar-check').then((m) => m.EventoGerenciarCheckPage),
  EventoGerenciarDoacaoPage: () =>
    import('../pages/evento-gerenciar-doacao/evento-gerenciar-doacao').then((m) => m.EventoGerenciarDoacaoPage),
  EventoGerenciarInscritoListPage: () =>
    import('../pages/evento-gerenciar-inscrito-list/evento-gerenciar-inscrito-list').then(
      (m) => m.EventoGerenciarInscritoListPage,
    ),
  EventoGerenciarInscritoPage: () =>
    import('../pages/evento-gerenciar-inscrito/evento-gerenciar-inscrito').then((m) => m.EventoGerenciarInscritoPage),
  EventoGerenciarNotaPage: () =>
    import('../pages/evento-gerenciar-nota/evento-gerenciar-nota').then((m) => m.EventoGerenciarNotaPage),
  EventoGerenciarObservacaoPage: () =>
    import('../pages/evento-gerenciar-observacao/evento-gerenciar-observacao').then(
      (m) => m.EventoGerenciarObservacaoPage,
    ),
  // The compiler checks the path and the export's name in a loader, since import() with a literal
  // path is typed by the module it names. It can't check the route: a key may be renamed together
  // with its uses and still compile, yet the address that finds the page has changed. Old links
  // with "evento-gerenciar" would then open nothing over the first screen.
  EventoGerenciarPage: () => import('../pages/evento-gerenciar/evento-gerenciar').then((m) => m.EventoGerenciarPage),
  EventoGerenciarPresencaPage: () =>
    import('../pages/evento-gerenciar-presenca/evento-gerenciar-presenca').then((m) => m.EventoGerenciarPresencaPage),
  EventoOrganizadoresPage: () =>
    import('../pages/evento-organizadores/evento-organizadores').then((m) => m.EventoOrganizadoresPage),
  EventoPage: () => import('../pages/evento/evento').then((m) => m.EventoPage),
  // In the web build, a link with t and with c of 0 or 1 starts here, unless a member is signed
  // in. firstScreen spreads novoCadastro first and then sets form, idInstituicao, encrypt and
  // hideBack, so these win over fields of the same name. With "?t=igreja&c=0" the form is
  // "APP_EXT_OVEL" and idInstituicao is "igreja"; c=2 finds no form, and the choice goes on to the
  // next rule.
  FormGeradorPage: () => import('../pages/form-gerador/form-gerador').then((m) => m.FormGeradorPage),
  FotoPage: () => import('../pages/foto/foto').then((m) => m.FotoPage),
  GrupoAddReuniaoPage: () => import('../pages/grupo-add-reuniao/grupo-add-reuniao').then((m) => m.GrupoAddReuniaoPage),
  GrupoAdmDadosPage: () => import('../pages/grupo-adm-dados/grupo-adm-dados').then((m) => m.GrupoAdmDadosPage),
  GrupoAdmEnderecoPage: () =>
    import('../pages/grupo-adm-endereco/grupo-adm-endereco').then((m) => m.GrupoAdmEnderecoPage),
  GrupoAdmGraficoPage: () => import('../pages/grupo-adm-grafico/grupo-adm-grafico').then((m) => m.GrupoAdmGraficoPage),
  GrupoAdmHierarquiaAddPage: () =>
    import('../pages/grupo-adm-hierarquia-add/grupo-adm-hierarquia-add').then((m) => m.GrupoAdmHierarquiaAddPage),
  GrupoAdmHierarquiaPage: () =>
    import('../pages/grupo-adm-hierarquia/grupo-adm-hierarquia').then((m) => m.GrupoAdmHierarquiaPage),
  GrupoAdmHorarioAddPage: () =>
    import('../pages/grupo-adm-horario-add/grupo-adm-horario-add').then((m) => m.GrupoAdmHorarioAddPage),
  GrupoAdmHorarioPage: () => import('../pages/grupo-adm-horario/grupo-adm-horario').then((m) => m.GrupoAdmHorarioPage),
  GrupoAdmImagemAddPage: () =>
    import('../pages/grupo-adm-imagem-add/grupo-adm-imagem-add').then((m) => m.GrupoAdmImagemAddPage),
  GrupoAdmImagemPage: () => import('../pages/grupo-adm-imagem/grupo-adm-imagem').then((m) => m.GrupoAdmImagemPage),
  GrupoCaixaLancamentoPage: () =>
    import('../pages/grupo-caixa-lancamento/grupo-caixa-lancamento').then((m) => m.GrupoCaixaLancamentoPage),
  GrupoCaixaPage: () => import('../pages/grupo-caixa/grupo-caixa').then((m) => m.GrupoCaixaPage),
  GrupoCaixaTransferenciaPage: () =>
    import('../pages/grupo-caixa-transferencia/grupo-caixa-transferencia').then((m) => m.GrupoCaixaTransferenciaPage),
  GrupoCheckListaPage: () => import('../pages/grupo-check-lista/grupo-check-lista').then((m) => m.GrupoCheckListaPage),
  GrupoCheckPessoaDetalhesPage: () =>
    import('../pages/grupo-check-pessoa-detalhes/grupo-check-pessoa-detalhes').then(
      (m) => m.GrupoCheckPessoaDetalhesPage,
    ),
  GrupoCheckPessoaPage: () =>
    import('../pages/grupo-check-pessoa/grupo-check-pessoa').then((m) => m.GrupoCheckPessoaPage),
  GrupoCheckResponsavelPage: () =>
    import('../pages/grupo-check-responsavel/grupo-check-responsavel').then((m) => m.GrupoCheckResponsavelPage),
  GrupoDetalhesPage: () => import('../pages/grupo-detalhes/grupo-detalhes').then((m) => m.GrupoDetalhesPage),
  GrupoFeedbackPage: () => import('../pages/grupo-feedback/grupo-feedback').then((m) => m.GrupoFeedbackPage),
  GrupoFiltroPage: () => import('../pages/grupo-filtro/grupo-filtro').then((m) => m.GrupoFiltroPage),
  GrupoGerenciarEsporadicoAddPage: () =>
    import('../pages/grupo-gerenciar-esporadico-add/grupo-gerenciar-esporadico-add').then(
      (m) => m.GrupoGerenciarEsporadicoAddPage,
    ),
  GrupoGerenciarEsporadicoPage: () =>
    import('../pages/grupo-gerenciar-esporadico/grupo-gerenciar-esporadico').then(
      (m) => m.GrupoGerenciarEsporadicoPage,
    ),
  GrupoGerenciarPage: () => import('../pages/grupo-gerenciar/grupo-gerenciar').then((m) => m.GrupoGerenciarPage),
  GrupoGerenciarParticipantesAddPage: () =>
    import('../pages/grupo-gerenciar-participantes-add/grupo-gerenciar-participantes-add').then(
      (m) => m.GrupoGerenciarParticipantesAddPage,
    ),
  GrupoGerenciarParticipantesPage: () =>
    import('../pages/grupo-gerenciar-participantes/grupo-gerenciar-participantes').then(
      (m) => m.GrupoGerenciarParticipantesPage,
    ),
  GrupoGerenciarReunioesPage: () =>
    import('../pages/grupo-gerenciar-reunioes/grupo-gerenciar-reunioes').then((m) => m.GrupoGerenciarReunioesPage),
  GrupoGerenciarVisitantesAddPage: () =>
    import('../pages/grupo-gerenciar-visitantes-add/grupo-gerenciar-visitantes-add').then(
      (m) => m.GrupoGerenciarVisitantesAddPage,
    ),
  // Words may repeat in a key, and segment keeps each of them: the route is
  // "grupo-gerenciar-visitantes-add-visitante", as the folder and the file are called.
  // GrupoGerenciarVisitantesAddPage ends one word earlier and stays a page apart.
  GrupoGerenciarVisitantesAddVisitantePage: () =>
    import('../pages/grupo-gerenciar-visitantes-add-visitante/grupo-gerenciar-visitantes-add-visitante').then(
      (m) => m.GrupoGerenciarVisitantesAddVisitantePage,
    ),
  GrupoGerenciarVisitantesPage: () =>
    import('../pages/grupo-gerenciar-visitantes/grupo-gerenciar-visitantes').then(
      (m) => m.GrupoGerenciarVisitantesPage,
    ),
  GrupoMensagemAddPage: () =>
    import('../pages/grupo-mensagem-add/grupo-mensagem-add').then((m) => m.GrupoMensagemAddPage),
  GrupoMensagemPage: () => import('../pages/grupo-mensagem/grupo-mensagem').then((m) => m.GrupoMensagemPage),
  GrupoMigrarVisitantePage: () =>
    import('../pages/grupo-migrar-visitante/grupo-migrar-visitante').then((m) => m.GrupoMigrarVisitantePage),
  GrupoMotivoDesligamentoPage: () =>
    import('../pages/grupo-motivo-desligamento/grupo-motivo-desligamento').then((m) => m.GrupoMotivoDesligamentoPage),
  // The route is everything after the last "/#/", up to the end of the address. "/#/grupo" finds
  // this page; "/#/grupo/12" and "/#/grupo?id=12" give "grupo/12" and "grupo?id=12", which equal
  // no page's segment. The slash before "#" is part of the mark too, so "/?n=x#/grupo" has no
  // route at all.
  GrupoPage: () => import('../pages/grupo/grupo').then((m) => m.GrupoPage),
  GrupoParticipantesPresencaPage: () =>
    import('../pages/grupo-participantes-presenca/grupo-participantes-presenca').then(
      (m) => m.GrupoParticipantesPresencaPage,
    ),
  GrupoPautaPage: () => import('../pages/grupo-pauta/grupo-pauta').then((m) => m.GrupoPautaPage),
  GrupoProximoDetalhesPage: () =>
    import('../pages/grupo-proximo-detalhes/grupo-proximo-detalhes').then((m) => m.GrupoProximoDetalhesPage),
  GrupoProximoPage: () => import('../pages/grupo-proximo/grupo-proximo').then((m) => m.GrupoProximoPage),
  GrupoRedesPage: () => import('../pages/grupo-redes/grupo-redes').then((m) => m.GrupoRedesPage),
  GrupoResumoPage: () => import('../pages/grupo-resumo/grupo-resumo').then((m) => m.GrupoResumoPage),
  GrupoSolicitacaoPage: () =>
    import('../pages/grupo-solicitacao/grupo-solicitacao').then((m) => m.GrupoSolicitacaoPage),
  GrupoTransferirParticipantesPage: () =>
    import('../pages/grupo-transferir-participantes/grupo-transferir-participantes').then(
      (m) => m.GrupoTransferirParticipantesPage,
    ),
  GrupoVisitantesPresencaPage: () =>
    import('../pages/grupo-visitantes-presenca/grupo-visitantes-presenca').then((m) => m.GrupoVisitantesPresencaPage),
  HinarioBuscaPage: () => import('../pages/hinario-busca/hinario-busca').then((m) => m.HinarioBuscaPage),
  HinarioDetalhesPage: () => import('../pages/hinario-detalhes/hinario-detalhes').then((m) => m.HinarioDetalhesPage),
  HistoricoEventosDetalhesPage: () =>
    import('../pages/historico-eventos-detalhes/historico-eventos-detalhes').then(
      (m) => m.HistoricoEventosDetalhesPage,
    ),
  HistoricoEventosFiltroPage: () =>
    import('../pages/historico-eventos-filtro/historico-eventos-filtro').then((m) => m.HistoricoEventosFiltroPage),
  HistoricoEventosMediaModulosPage: () =>
    import('../pages/historico-eventos-media-modulos/historico-eventos-media-modulos').then(
      (m) => m.HistoricoEventosMediaModulosPage,
    ),
  HistoricoEventosPage: () =>
    import('../pages/historico-eventos/historico-eventos').then((m) => m.HistoricoEventosPage),
  HistoricoListaPage: () => import('../pages/historico-lista/historico-lista').then((m) => m.HistoricoListaPage),
  HistoricoPage: () => import('../pages/historico/historico').then((m) => m.HistoricoPage),
  // The start for a stored session that no link and no "contribua" route sends elsewhere. As a
  // root it is never named by routedPage: with "/#/home-custom" and no session, firstScreen gives
  // the login page, or the visitor where the build has one, and nothing opens on top. So an
  // address can't lay the home screen over the login screen.
  HomeCustomPage: () => import('../pages/home-custom/home-custom').then((m) => m.HomeCustomPage),
  HtmlEmbedPage: () => import('../pages/html-embed/html-embed').then((m) => m.HtmlEmbedPage),
  InstituicaoPage: () => import('../pages/instituicao/instituicao').then((m) => m.InstituicaoPage),
  LiturgiaDetalhesPage: () =>
    import('../pages/liturgia-detalhes/liturgia-detalhes').then((m) => m.LiturgiaDetalhesPage),
  // Reached by "/#/login-catholic" only when nothing else decides: no link, no stored session and
  // no TOKEN_ANONIMO, for firstScreen returns on each of these first. A build with an anonymous
  // visitor therefore answers with the visitor even for this address.
  LoginCatholicPage: () => import('../pages/login-catholic/login-catholic').then((m) => m.LoginCatholicPage),
  // The last resort of firstScreen, when there is no session and no visitor. Any route but
  // "login-catholic" ends here then, "contribua" and unknown ones such as "nada" included.
  LoginPage: () => import('../pages/login/login').then((m) => m.LoginPage),
  MdaDetalhesPage: () => import('../pages/mda-detalhes/mda-detalhes').then((m) => m.MdaDetalhesPage),
  MdaEncontroAvaliacaoPage: () =>
    import('../pages/mda-encontro-avaliacao/mda-encontro-avaliacao').then((m) => m.MdaEncontroAvaliacaoPage),
  MdaEncontroDesmarcarPage: () =>
    import('../pages/mda-encontro-desmarcar/mda-encontro-desmarcar').then((m) => m.MdaEncontroDesmarcarPage),
  MdaEncontroListaPage: () =>
    import('../pages/mda-encontro-lista/mda-encontro-lista').then((m) => m.MdaEncontroListaPage),
  MdaEncontroPage: () => import('../pages/mda-encontro/mda-encontro').then((m) => m.MdaEncontroPage),
  MdaEncontroRemarcarPage: () =>
    import('../pages/mda-encontro-remarcar/mda-encontro-remarcar').then((m) => m.MdaEncontroRemarcarPage),
  MdaEncontroReportePage: () =>
    import('../pages/mda-encontro-reporte/mda-encontro-reporte').then((m) => m.MdaEncontroReportePage),
  MdaPage: () => import('../pages/mda/mda').then((m) => m.MdaPage),
  MdaPessoaAddPage: () => import('../pages/mda-pessoa-add/mda-pessoa-add').then((m) => m.MdaPessoaAddPage),
  MdaPessoaPage: () => import('../pages/mda-pessoa/mda-pessoa').then((m) => m.MdaPessoaPage),
  MensagemDetailPage: () => import('../pages/mensagem-detail/mensagem-detail').then((m) => m.MensagemDetailPage),
  MensagemPage: () => import('../pages/mensagem/mensagem').then((m) => m.MensagemPage),
  MeusGruposMinisteriosDetalhesPage: () =>
    import('../pages/meus-grupos-ministerios-detalhes/meus-grupos-ministerios-detalhes').then(
      (m) => m.MeusGruposMinisteriosDetalhesPage,
    ),
  MeusGruposMinisteriosPage: () =>
    import('../pages/meus-grupos-ministerios/meus-grupos-ministerios').then((m) => m.MeusGruposMinisteriosPage),
  MinhasContribuicoesPage: () =>
    import('../pages/minhas-contribuicoes/minhas-contribuicoes').then((m) => m.MinhasContribuicoesPage),
  ModalPessoaFamiliaresPage: () =>
    import('../pages/modal-pessoa-familiares/modal-pessoa-familiares').then((m) => m.ModalPessoaFamiliaresPage),
  ModalPessoaPage: () => import('../pages/modal-pessoa/modal-pessoa').then((m) => m.ModalPessoaPage),
  // "Multiigreja" counts as one word, so the route is "multiigreja-filtro". With a capital in the
  // middle, "MultiIgreja", it would turn into "multi-igreja-filtro", and neither old links nor the
  // folder's name would match it any more.
  MultiigrejaFiltroPage: () =>
    import('../pages/multiigreja-filtro/multiigreja-filtro').then((m) => m.MultiigrejaFiltroPage),
  MultiigrejaModalPage: () =>
    import('../pages/multiigreja-modal/multiigreja-modal').then((m) => m.MultiigrejaModalPage),
  MultiigrejaPage: () => import('../pages/multiigreja/multiigreja').then((m) => m.MultiigrejaPage),
  NoticiaAudiosPage: () => import('../pages/noticia-audios/noticia-audios').then((m) => m.NoticiaAudiosPage),
  NoticiaCategoriaPage: () =>
    import('../pages/noticia-categoria/noticia-categoria').then((m) => m.NoticiaCategoriaPage),
  // In the web build a link with n starts here, signed in or not, and firstScreen hands n over as
  // the id without decoding it: "a%20b" stays "a%20b". The rule stands after the form's and before
  // the giving link's. So "?t=igreja&c=1&n=noticia" shows the form to somebody without a session,
  // but this page to a member, for whom the form is left out.
  NoticiaCompartilharPage: () =>
    import('../pages/noticia-compartilhar/noticia-compartilhar').then((m) => m.NoticiaCompartilharPage),
  NoticiaDetalhesPage: () => import('../pages/noticia-detalhes/noticia-detalhes').then((m) => m.NoticiaDetalhesPage),
  NoticiaFavoritaPage: () => import('../pages/noticia-favorita/noticia-favorita').then((m) => m.NoticiaFavoritaPage),
  NoticiaLinksPage: () => import('../pages/noticia-links/noticia-links').then((m) => m.NoticiaLinksPage),
  NoticiaPage: () => import('../pages/noticia/noticia').then((m) => m.NoticiaPage),
  NoticiaVideosPage: () => import('../pages/noticia-videos/noticia-videos').then((m) => m.NoticiaVideosPage),
  OracaoAddPage: () => import('../pages/oracao-add/oracao-add').then((m) => m.OracaoAddPage),
  OracaoAdmAddPage: () => import('../pages/oracao-adm-add/oracao-adm-add').then((m) => m.OracaoAdmAddPage),
  OracaoAdmFiltroPage: () => import('../pages/oracao-adm-filtro/oracao-adm-filtro').then((m) => m.OracaoAdmFiltroPage),
  OracaoAdmPage: () => import('../pages/oracao-adm/oracao-adm').then((m) => m.OracaoAdmPage),
  OracaoPage: () => import('../pages/oracao/oracao').then((m) => m.OracaoPage),
  OracaoPessoasPage: () => import('../pages/oracao-pessoas/oracao-pessoas').then((m) => m.OracaoPessoasPage),
  OracaoRespostaPage: () => import('../pages/oracao-resposta/oracao-resposta').then((m) => m.OracaoRespostaPage),
  OracaoTestemunhoPage: () =>
    import('../pages/oracao-testemunho/oracao-testemunho').then((m) => m.OracaoTestemunhoPage),
  OvelhinhasAddDependentesPage: () =>
    import('../pages/ovelhinhas-add-dependentes/ovelhinhas-add-dependentes').then(
      (m) => m.OvelhinhasAddDependentesPage,
    ),
  OvelhinhasAddResponsavelPage: () =>
    import('../pages/ovelhinhas-add-responsavel/ovelhinhas-add-responsavel').then(
      (m) => m.OvelhinhasAddResponsavelPage,
    ),
  OvelhinhasAddReuniaoPage: () =>
    import('../pages/ovelhinhas-add-reuniao/ovelhinhas-add-reuniao').then((m) => m.OvelhinhasAddReuniaoPage),
  OvelhinhasDetalhesParticipantePage: () =>
    import('../pages/ovelhinhas-detalhes-participante/ovelhinhas-detalhes-participante').then(
      (m) => m.OvelhinhasDetalhesParticipantePage,
    ),
  OvelhinhasEditarFamiliarPage: () =>
    import('../pages/ovelhinhas-editar-familiar/ovelhinhas-editar-familiar').then(
      (m) => m.OvelhinhasEditarFamiliarPage,
    ),
  OvelhinhasFamiliaresPage: () =>
    import('../pages/ovelhinhas-familiares/ovelhinhas-familiares').then((m) => m.OvelhinhasFamiliaresPage),
  OvelhinhasGerenciarPage: () =>
    import('../pages/ovelhinhas-gerenciar/ovelhinhas-gerenciar').then((m) => m.OvelhinhasGerenciarPage),
  OvelhinhasImprimirCodigoPage: () =>
    import('../pages/ovelhinhas-imprimir-codigo/ovelhinhas-imprimir-codigo').then(
      (m) => m.OvelhinhasImprimirCodigoPage,
    ),
  OvelhinhasListagemPage: () =>
    import('../pages/ovelhinhas-listagem/ovelhinhas-listagem').then((m) => m.OvelhinhasListagemPage),
  OvelhinhasListagemReunioesPage: () =>
    import('../pages/ovelhinhas-listagem-reunioes/ovelhinhas-listagem-reunioes').then(
      (m) => m.OvelhinhasListagemReunioesPage,
    ),
  // One letter sets this family of keys apart from the Ovelinhas entries below: "ovelhinhas" and
  // "ovelinhas" are both routes, each with a file of its own. Writing OvelinhasPage where this
  // page is meant isn't caught as an unknown name, since both keys are a PageName.
  OvelhinhasPage: () => import('../pages/ovelhinhas/ovelhinhas').then((m) => m.OvelhinhasPage),
  OvelhinhasReuniaoPage: () =>
    import('../pages/ovelhinhas-reuniao/ovelhinhas-reuniao').then((m) => m.OvelhinhasReuniaoPage),
  OvelinhasEncontroPage: () =>
    import('../pages/ovelinhas-encontro/ovelinhas-encontro').then((m) => m.OvelinhasEncontroPage),
  OvelinhasPage: () => import('../pages/ovelinhas/ovelinhas').then((m) => m.OvelinhasPage),
  OvelinhasPessoasHistoricoPage: () =>
    import('../pages/ovelinhas-pessoas-historico/ovelinhas-pessoas-historico').then(
      (m) => m.OvelinhasPessoasHistoricoPage,
    ),
  OvelinhasPessoasPage: () =>
    import('../pages/ovelinhas-pessoas/ovelinhas-pessoas').then((m) => m.OvelinhasPessoasPage),
  PedidoPreceCadastrarPage: () =>
    import('../pages/pedido-prece-cadastrar/pedido-prece-cadastrar').then((m) => m.PedidoPreceCadastrarPage),
  PedidoPreceGracaPage: () =>
    import('../pages/pedido-prece-graca/pedido-prece-graca').then((m) => m.PedidoPreceGracaPage),
  PessoaCartaoPage: () => import('../pages/pessoa-cartao/pessoa-cartao').then((m) => m.PessoaCartaoPage),
  PessoaEditDadosPage: () => import('../pages/pessoa-edit-dados/pessoa-edit-dados').then((m) => m.PessoaEditDadosPage),
  PessoaEditEnderecoPage: () =>
    import('../pages/pessoa-edit-endereco/pessoa-edit-endereco').then((m) => m.PessoaEditEnderecoPage),
  PessoaFotoPage: () => import('../pages/pessoa-foto/pessoa-foto').then((m) => m.PessoaFotoPage),
  PessoaMigrarGruposPage: () =>
    import('../pages/pessoa-migrar-grupos/pessoa-migrar-grupos').then((m) => m.PessoaMigrarGruposPage),
  PessoaMigrarPage: () => import('../pages/pessoa-migrar/pessoa-migrar').then((m) => m.PessoaMigrarPage),
  PessoaPage: () => import('../pages/pessoa/pessoa').then((m) => m.PessoaPage),
  PessoaProjetosEnsinosPage: () =>
    import('../pages/pessoa-projetos-ensinos/pessoa-projetos-ensinos').then((m) => m.PessoaProjetosEnsinosPage),
  // The plural belongs to the name: "pessoas-contato" is found, while "pessoa-contato" is no
  // page's route.
  PessoasContatoPage: () => import('../pages/pessoas-contato/pessoas-contato').then((m) => m.PessoasContatoPage),
  PessoasContatoProfissaoPage: () =>
    import('../pages/pessoas-contato-profissao/pessoas-contato-profissao').then((m) => m.PessoasContatoProfissaoPage),
  PessoasProfissaoPage: () =>
    import('../pages/pessoas-profissao/pessoas-profissao').then((m) => m.PessoasProfissaoPage),
  // Not a root, unlike AceitePrivacidadePage: routedPage returns this page for "/#/privacidade",
  // with or without a session. A page added to this table counts as one that can be closed, and so
  // may open from an address, unless it is put in the list of roots as well.
  PrivacidadePage: () => import('../pages/privacidade/privacidade').then((m) => m.PrivacidadePage),
  QrcodePage: () => import('../pages/qrcode/qrcode').then((m) => m.QrcodePage),
  RecuperarSenhaPage: () => import('../pages/recuperar-senha/recuperar-senha').then((m) => m.RecuperarSenhaPage),
  ReposicaoAddPage: () => import('../pages/reposicao-add/reposicao-add').then((m) => m.ReposicaoAddPage),
  ReposicaoPage: () => import('../pages/reposicao/reposicao').then((m) => m.ReposicaoPage),
  SantosDetalhesPage: () => import('../pages/santos-detalhes/santos-detalhes').then((m) => m.SantosDetalhesPage),
  SantosPage: () => import('../pages/santos/santos').then((m) => m.SantosPage),
  ServicosInscricaoPage: () =>
    import('../pages/servicos-inscricao/servicos-inscricao').then((m) => m.ServicosInscricaoPage),
  SolicitacaoAddPage: () => import('../pages/solicitacao-add/solicitacao-add').then((m) => m.SolicitacaoAddPage),
  SolicitacaoAdmFiltroPage: () =>
    import('../pages/solicitacao-adm-filtro/solicitacao-adm-filtro').then((m) => m.SolicitacaoAdmFiltroPage),
  SolicitacaoAdmPage: () => import('../pages/solicitacao-adm/solicitacao-adm').then((m) => m.SolicitacaoAdmPage),
  // Should an address hold "/#/" twice, the last part counts: "/#/login/#/solicitacao" gives
  // "solicitacao". With nothing after the mark the route is an empty string, which finds no page,
  // because no key consists of "Page" alone.
  SolicitacaoPage: () => import('../pages/solicitacao/solicitacao').then((m) => m.SolicitacaoPage),
  SolicitacaoRespostaPage: () =>
    import('../pages/solicitacao-resposta/solicitacao-resposta').then((m) => m.SolicitacaoRespostaPage),
  TermoUsoPage: () => import('../pages/termo-uso/termo-uso').then((m) => m.TermoUsoPage),
  // Key and address differ here. segment first turns "VudurOrovaz" into "SoreiSaishi", so this key
  // goes through "SoreiSaishiCadastrarEspirito" and "Sorei-Saishi-Cadastrar-Espirito" to
  // "sorei-saishi-cadastrar-espirito", which is also the folder's name. Without that step the
  // route would be "vudur-orovaz-cadastrar-espirito", and links with the other words would find
  // nothing.
  VudurOrovazCadastrarEspiritoPage: () =>
    import('../pages/sorei-saishi-cadastrar-espirito/sorei-saishi-cadastrar-espirito').then(
      (m) => m.VudurOrovazCadastrarEspiritoPage,
    ),
  VudurOrovazCadastrarPage: () =>
    import('../pages/sorei-saishi-cadastrar/sorei-saishi-cadastrar').then((m) => m.VudurOrovazCadastrarPage),
  // Keys stand in the order of their characters, where capitals come before small letters, so
  // "ListPage" goes before "ListagemPage". The suffix takes part as well, which puts
  // ContribuaPagamentoPage before ContribuaPage. The order has no effect on routedPage so long as
  // no two keys share a segment; if they did, the earlier one would win.
  VudurOrovazListPage: () => import('../pages/sorei-saishi-list/sorei-saishi-list').then((m) => m.VudurOrovazListPage),
  VudurOrovazListagemPage: () =>
    import('../pages/sorei-saishi-listagem/sorei-saishi-listagem').then((m) => m.VudurOrovazListagemPage),
  // The spec holds this key to its address: "#/sorei-saishi" must give "VudurOrovazPage". Code
  // names the page by the key and an address by the other words, and segment is where the two
  // meet.
  VudurOrovazPage: () => import('../pages/sorei-saishi/sorei-saishi').then((m) => m.VudurOrovazPage),
};

/**
 * Drawn from the table, so a new entry is at once a valid name, and a removed one turns a leftover
 * use, such as in roots or firstScreen, into a compile error. Object.keys gives plain strings,
 * which is why routedPage has to cast them back to this type.
 */
export type PageName = keyof typeof pages;

/** A page's route name in an address of the web build. */
export function segment(name: string) {
  // The steps need this order. "VudurOrovaz" is replaced while its capitals still stand; "Page"
  // goes before the hyphens come, or one would be left at the end; small letters come last, since
  // the hyphens are placed by the capitals. (?!^) spares the first letter, or a route would begin
  // with a hyphen, and $& puts the capital back behind its hyphen. "GrupoAdmDadosPage" goes
  // through "GrupoAdmDados" and "Grupo-Adm-Dados" to "grupo-adm-dados". The parameter is a plain
  // string and isn't checked: a name without "Page" at the end keeps all its words.
  return name
    .replace('VudurOrovaz', 'SoreiSaishi')
    .replace(/Page$/, '')
    .replace(/(?!^)[A-Z]/g, '-$&')
    .toLowerCase();
}

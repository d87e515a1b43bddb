import type { Textos } from '../textos.ts';

/** Polls. */
export const textos: Textos = {
  Enquetes: ['Polls', 'Encuestas', 'Sondaggi'],
  Enquete: ['Poll', 'Encuesta', 'Sondaggio'],
  Perguntas: ['Questions', 'Preguntas', 'Domande'],
  Respondido: ['Answered', 'Respondido', 'Risposto'],
  'Em Andamento': ['In progress', 'En curso', 'In corso'],
  'Não Respondido': ['Not answered', 'Sin responder', 'Senza risposta'],
  'Resposta Anônima': ['Anonymous answer', 'Respuesta anónima', 'Risposta anonima'],
  'INICIAR ENQUETE': ['START POLL', 'INICIAR ENCUESTA', 'INIZIA IL SONDAGGIO'],
  'Pergunta Número': ['Question number', 'Pregunta número', 'Domanda numero'],
  'Alternativas Disponíveis': ['Options', 'Opciones disponibles', 'Opzioni disponibili'],
  'Selecione uma alternativa e clique em ': [
    'Choose one option and tap ',
    'Elija una opción y pulse ',
    'Scegli un’opzione e tocca ',
  ],
  'Selecione uma ou mais alternativas e clique em ': [
    'Choose one or more options and tap ',
    'Elija una o más opciones y pulse ',
    'Scegli una o più opzioni e tocca ',
  ],
  'Selecione até': ['Choose up to', 'Elija hasta', 'Scegli fino a'],
  'alternativas e clique em ': ['options and tap ', 'opciones y pulse ', 'opzioni e tocca '],
  'Informe Sua Resposta': ['Your answer', 'Su respuesta', 'La tua risposta'],
  'Informe sua resposta e clique em ': [
    'Write your answer and tap ',
    'Escriba su respuesta y pulse ',
    'Scrivi la tua risposta e tocca ',
  ],
  Resposta: ['Answer', 'Respuesta', 'Risposta'],
  'Pular Pergunta': ['Skip question', 'Saltar pregunta', 'Salta la domanda'],
  VOLTAR: ['BACK', 'VOLVER', 'INDIETRO'],
  Próxima: ['Next', 'Siguiente', 'Avanti'],
  'Atenção!': ['Attention!', '¡Atención!', 'Attenzione!'],
  'Deseja realmente pular essa pergunta?': [
    'Do you really want to skip this question?',
    '¿Realmente desea saltar esta pregunta?',
    'Vuoi davvero saltare questa domanda?',
  ],
  'Deseja realmente voltar essa pergunta?': [
    'Do you really want to go back one question?',
    '¿Realmente desea volver a la pregunta anterior?',
    'Vuoi davvero tornare alla domanda precedente?',
  ],
  'Enquete Finalizada': ['Poll finished', 'Encuesta finalizada', 'Sondaggio completato'],
  'Enquete não encontrada': ['Poll not found', 'Encuesta no encontrada', 'Sondaggio non trovato'],
  'A enquete ainda não foi iniciada': [
    'The poll has not been started',
    'La encuesta aún no se ha iniciado',
    'Il sondaggio non è ancora iniziato',
  ],
  'A enquete já foi iniciada': [
    'The poll has already been started',
    'La encuesta ya se ha iniciado',
    'Il sondaggio è già iniziato',
  ],
  'Esta não é a pergunta atual': [
    'This is not the current question',
    'Esta no es la pregunta actual',
    'Questa non è la domanda attuale',
  ],
  'Esta pergunta é obrigatória': [
    'This question is required',
    'Esta pregunta es obligatoria',
    'Questa domanda è obbligatoria',
  ],
  'Não é possível voltar': ['You cannot go back', 'No es posible volver', 'Non è possibile tornare indietro'],
  'Resposta inválida': ['Invalid answer', 'Respuesta no válida', 'Risposta non valida'],
};

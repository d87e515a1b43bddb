import type { Textos } from '../textos.ts';

/** The inbox and its messages. */
export const textos: Textos = {
  Mensagens: ['Messages', 'Mensajes', 'Messaggi'],
  Mensagem: ['Message', 'Mensaje', 'Messaggio'],
  'Buscar Mensagem': ['Search messages', 'Buscar mensaje', 'Cerca messaggio'],
  'MENSAGEM\n        AUTOMÁTICA': ['AUTOMATIC MESSAGE', 'MENSAJE AUTOMÁTICO', 'MESSAGGIO AUTOMATICO'],
  'Nenhuma mensagem localizada.': ['No messages found.', 'No se encontró ningún mensaje.', 'Nessun messaggio trovato.'],
  'Deseja excluir as mensagens selecionadas?': [
    'Delete the selected messages?',
    '¿Desea eliminar los mensajes seleccionados?',
    'Vuoi eliminare i messaggi selezionati?',
  ],
  'Deseja limpar a caixa de mensagens?': [
    'Empty your inbox?',
    '¿Desea vaciar la bandeja de mensajes?',
    'Vuoi svuotare la casella dei messaggi?',
  ],
  'Confirmar exclusão': ['Confirm deletion', 'Confirmar eliminación', 'Conferma eliminazione'],
  Excluir: ['Delete', 'Eliminar', 'Elimina'],
  'Mensagem não encontrada': ['Message not found', 'Mensaje no encontrado', 'Messaggio non trovato'],
  'Destinatário não encontrado': ['Addressee not found', 'Destinatario no encontrado', 'Destinatario non trovato'],
  'Informe o título e a mensagem': [
    'Enter the title and the message',
    'Indique el título y el mensaje',
    'Inserisci il titolo e il messaggio',
  ],
  'Você não tem permissão para enviar mensagens': [
    'You may not send messages',
    'No tiene permiso para enviar mensajes',
    'Non hai il permesso di inviare messaggi',
  ],
};

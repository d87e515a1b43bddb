import type { Textos } from '../textos.ts';

/** What the application says about itself and the phone. */
export const aparelho: Textos = {
  'Deseja sair do aplicativo?': [
    'Do you want to leave the application?',
    '¿Desea salir de la aplicación?',
    "Vuoi uscire dall'applicazione?",
  ],
  'A rede social não confirmou o acesso': [
    'The social network did not confirm the access',
    'La red social no confirmó el acceso',
    "Il social network non ha confermato l'accesso",
  ],
  Atualizando: ['Updating', 'Actualizando', 'Aggiornamento in corso'],
  'Nova Notificação': ['New notification', 'Nueva notificación', 'Nuova notifica'],
  Ignorar: ['Ignore', 'Ignorar', 'Ignora'],
  Visualizar: ['View', 'Ver', 'Visualizza'],
  'Copiado para a área de transferência': [
    'Copied to the clipboard',
    'Copiado al portapapeles',
    'Copiato negli appunti',
  ],
};

import type { Textos } from '../textos.ts';

/** Settings, consent and legal documents. */
export const textos: Textos = {
  'Políticas de Privacidade': ['Privacy policy', 'Políticas de privacidad', 'Informativa sulla privacy'],
  'Termos de Uso': ['Terms of use', 'Términos de uso', 'Termini di utilizzo'],
  'Ao acessar este aplicativo declaro que estou de acordo com a Política de Privacidade e Termo de Uso': [
    'By using this application I declare that I agree with the privacy policy and the terms of use',
    'Al acceder a esta aplicación declaro que estoy de acuerdo con la política de privacidad y los términos de uso',
    'Accedendo a questa applicazione dichiaro di accettare l’informativa sulla privacy e i termini di utilizzo',
  ],
  'Confirmo o meu consentimento para o tratamento de dados de meus dependentes relacionados abaixo já\n          cadastrados no sistema':
    [
      'I confirm my consent to the processing of the data of my dependants listed below, already registered in the system',
      'Confirmo mi consentimiento para el tratamiento de los datos de mis dependientes que figuran a continuación, ya registrados en el sistema',
      'Confermo il mio consenso al trattamento dei dati delle persone a mio carico elencate di seguito, già registrate nel sistema',
    ],
  Dependentes: ['Dependants', 'Dependientes', 'Persone a carico'],
  'ENTENDI E ACEITO': ['I UNDERSTAND AND ACCEPT', 'ENTENDÍ Y ACEPTO', 'HO CAPITO E ACCETTO'],
  'Notificação de Aniversário do Dia': [
    'Notify me of today’s birthdays',
    'Notificación de cumpleaños del día',
    'Notifica dei compleanni del giorno',
  ],
  'Divulgar meu Aniversário': ['Share my birthday', 'Compartir mi cumpleaños', 'Condividi il mio compleanno'],
  'Divulgar Dados de Contato': [
    'Share my contact details',
    'Compartir mis datos de contacto',
    'Condividi i miei contatti',
  ],
  'Divulgar Dados Profissionais': [
    'Share my professional details',
    'Compartir mis datos profesionales',
    'Condividi i miei dati professionali',
  ],
  'Receber Visitas': ['Receive visits', 'Recibir visitas', 'Ricevere visite'],
  'LGPD registrado em': ['Data protection consent given on', 'Consentimiento registrado el', 'Consenso registrato il'],
  IP: ['IP', 'IP', 'IP'],
  'Versão do Aplicativo': ['Application version', 'Versión de la aplicación', 'Versione dell’applicazione'],
  'É necessário entrar com seu usuário': [
    'You need to sign in with your user',
    'Debe ingresar con su usuario',
    'Devi accedere con il tuo utente',
  ],
  'Configuração não encontrada': ['Setting not found', 'Configuración no encontrada', 'Impostazione non trovata'],
};

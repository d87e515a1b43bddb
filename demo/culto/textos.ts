/*
 * Holds the translations of the texts about services, keyed by the text as it is written in the
 * source. It is plain data with no logic of its own.
 */
import type { Textos } from '../textos.ts';

/**
 * The order within an entry is English, Spanish, Italian, so a word that two languages share is
 * still written twice, as with "Celebrante". Keys have to match the source text to the letter: the
 * first two are refusals thrown in culto.ts, and rewording one there without changing it here
 * would leave it without a translation. Most keys are Portuguese, but "Celebraciones" is Spanish
 * and carries its own entry.
 */
export const textos: Textos = {
  'Presença já registrada': ['Attendance already recorded', 'Asistencia ya registrada', 'Presenza già registrata'],
  'Esta pessoa não está na escala': [
    'This person is not on the roster',
    'Esta persona no está en los turnos',
    'Questa persona non è di turno',
  ],
  Notificações: ['Notices', 'Notificaciones', 'Notifiche'],
  'Filtrar Culto': ['Filter Services', 'Filtrar Culto', 'Filtra Culto'],
  Programação: ['Programme', 'Programación', 'Programma'],
  'Lista de Presença': ['Attendance List', 'Lista de Asistencia', 'Elenco Presenze'],
  Encarregado: ['Steward', 'Encargado', 'Incaricato'],
  'Leitura QR Code': ['QR Code Scanning', 'Lectura de Código QR', 'Lettura Codice QR'],
  'Instituição inválida': ['Invalid institution', 'Institución no válida', 'Istituzione non valida'],
  'O QRCode lido não pertence a sua instituição ou filiais': [
    'The scanned code does not belong to your institution or its branches',
    'El código leído no pertenece a su institución ni a sus filiales',
    'Il codice letto non appartiene alla tua istituzione o alle sue sedi',
  ],
  'Habilitar configuração?': ['Enable the setting?', '¿Habilitar la configuración?', 'Attivare l’impostazione?'],
  'Pode ler QR Code de participantes para dar presença?': [
    'May they scan participants’ codes to record attendance?',
    '¿Puede leer los códigos de los participantes para registrar su asistencia?',
    'Può leggere i codici dei partecipanti per registrarne la presenza?',
  ],
  'Configuração salva com sucesso': ['Setting saved', 'Configuración guardada', 'Impostazione salvata'],
  'Erro ao salvar configuração': [
    'The setting could not be saved',
    'Error al guardar la configuración',
    'Errore nel salvare l’impostazione',
  ],
  'Sua Função': ['Your Role', 'Su Función', 'Il Tuo Ruolo'],
  Celebrante: ['Celebrant', 'Celebrante', 'Celebrante'],
  Palestrante: ['Speaker', 'Orador', 'Relatore'],
  Cultos: ['Services', 'Cultos', 'Culti'],
  Celebraciones: ['Services', 'Celebraciones', 'Celebrazioni'],
};

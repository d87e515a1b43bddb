import type { Textos } from '../textos.ts';

/** Profile photos and the change of a person's type. */
export const fotoTipo: Textos = {
  'Editar Foto': ['Edit photo', 'Editar foto', 'Modifica foto'],
  Camera: ['Camera', 'Cámara', 'Fotocamera'],
  Galeria: ['Gallery', 'Galería', 'Galleria'],
  Foto: ['Photo', 'Foto', 'Foto'],
  'Tirar Foto': ['Take photo', 'Tomar foto', 'Scatta foto'],
  'Abrindo a câmera': ['Opening the camera', 'Abriendo la cámara', 'Apertura della fotocamera'],
  'Permita o uso da câmera para tirar a foto.': [
    'Allow the use of the camera to take the photo.',
    'Permita el uso de la cámara para tomar la foto.',
    "Consenti l'uso della fotocamera per scattare la foto.",
  ],
  'Nenhuma câmera foi encontrada neste aparelho.': [
    'No camera was found on this device.',
    'No se encontró ninguna cámara en este dispositivo.',
    'Nessuna fotocamera trovata su questo dispositivo.',
  ],
  'A imagem não pôde ser aberta': [
    'The picture could not be opened',
    'No se pudo abrir la imagen',
    "Impossibile aprire l'immagine",
  ],
  'Parte escolhida da foto: mova com as setas': [
    'Chosen part of the photo: move it with the arrow keys',
    'Parte elegida de la foto: muévala con las flechas',
    'Parte scelta della foto: spostala con le frecce',
  ],
  'A foto deve ser JPEG': ['The photo must be a JPEG', 'La foto debe ser JPEG', 'La foto deve essere JPEG'],
  'Você não tem permissão para alterar esta foto': [
    'You may not change this photo',
    'No tiene permiso para cambiar esta foto',
    'Non hai il permesso di cambiare questa foto',
  ],
  Zoom: ['Zoom', 'Zoom', 'Zoom'],
  Resetar: ['Reset', 'Restablecer', 'Ripristina'],

  'Dados da Migração': ['Details of the change', 'Datos de la migración', 'Dati del cambio'],
  'Novo Tipo': ['New type', 'Nuevo tipo', 'Nuovo tipo'],
  'O tipo deve ser informado': ['Choose the type', 'Debe indicar el tipo', 'Indica il tipo'],
  'Novo tipo de': ['New kind of', 'Nuevo tipo de', 'Nuovo tipo di'],
  'O subtipo deve ser informado': ['Choose the subtype', 'Debe indicar el subtipo', 'Indica il sottotipo'],
  'Criar histórico de migração?': [
    'Record the change in the history?',
    '¿Crear historial de la migración?',
    'Registrare il cambio nello storico?',
  ],
  'Selecionar Grupos': ['Select groups', 'Seleccionar grupos', 'Seleziona gruppi'],
  Função: ['Role', 'Función', 'Ruolo'],
  'Data de Início': ['Start date', 'Fecha de inicio', 'Data di inizio'],
  'Histórico de Migração': ['History of the change', 'Historial de la migración', 'Storico del cambio'],
  Histórico: ['History', 'Historial', 'Storico'],
  'O histórico deve ser informado': ['Choose the history entry', 'Debe indicar el historial', 'Indica lo storico'],
  'Data do Histórico': ['History date', 'Fecha del historial', 'Data dello storico'],
  'A data deve ser informada': ['Enter the date', 'Debe indicar la fecha', 'Indica la data'],
  Anotação: ['Note', 'Nota', 'Nota'],
  Migrar: ['Change', 'Migrar', 'Cambia'],
  'Migrar ': ['Move', 'Migrar', 'Trasferisci'],
  'Migração realizada com sucesso!': ['The type was changed!', '¡Migración realizada con éxito!', 'Cambio effettuato!'],
  'Você não tem permissão para migrar cadastros': [
    'You may not change a person’s type',
    'No tiene permiso para migrar registros',
    'Non hai il permesso di cambiare il tipo di una persona',
  ],
  Selecionar: ['Select', 'Seleccionar', 'Seleziona'],
};

// The application's own texts, which no platform's table has: one entry each, in alphabetical order.
// The build makes a file of them for each language. Nothing imports this one, or every phone would load all three.

/** Portuguese text to its English, Spanish and Italian wording. */
export type Textos = Record<string, [en: string, es: string, it: string]>;

export const idiomas = ['en', 'es', 'it'];

export const textos: Textos = {
  'A imagem não pôde ser aberta': [
    'The picture could not be opened',
    'No se pudo abrir la imagen',
    "Impossibile aprire l'immagine",
  ],
  'Abrindo a câmera': ['Opening the camera', 'Abriendo la cámara', 'Apertura della fotocamera'],
  'Abrir página': ['Open page', 'Abrir página', 'Apri la pagina'],
  'Agora entre com seu usuário e sua senha.': [
    'Now sign in with your user and password.',
    'Ahora entre con su usuario y su contraseña.',
    'Ora accedi con il tuo utente e la tua password.',
  ],
  Alinhamento: ['Alignment', 'Alineación', 'Allineamento'],
  'Alterar Endereço': ['Change address', 'Cambiar dirección', "Cambia l'indirizzo"],
  Aniversário: ['Birthday', 'Cumpleaños', 'Compleanno'],
  'Ano anterior': ['Previous year', 'Año anterior', 'Anno precedente'],
  'Avançar 10 segundos': ['Forward 10 seconds', 'Avanzar 10 segundos', 'Avanti di 10 secondi'],
  Baixar: ['Download', 'Descargar', 'Scarica'],
  Calendário: ['Calendar', 'Calendario', 'Calendario'],
  'CEP não encontrado': ['Postcode not found', 'Código postal no encontrado', 'CAP non trovato'],
  'Copiado para a área de transferência': [
    'Copied to the clipboard',
    'Copiado al portapapeles',
    'Copiato negli appunti',
  ],
  'Cor de fundo': ['Background colour', 'Color de fondo', 'Colore di sfondo'],
  'Cor do texto': ['Text colour', 'Color del texto', 'Colore del testo'],
  'Digite o endereço e escolha-o na lista': [
    'Type the address and choose it from the list',
    'Escriba la dirección y elíjala en la lista',
    "Scrivi l'indirizzo e sceglilo dalla lista",
  ],
  'Enviar mensagem': ['Send a message', 'Enviar un mensaje', 'Invia un messaggio'],
  'Esconder senha': ['Hide password', 'Ocultar contraseña', 'Nascondi password'],
  'Esta pessoa faz parte de outra instituição:': [
    'This person belongs to another institution:',
    'Esta persona pertenece a otra institución:',
    'Questa persona appartiene a un’altra istituzione:',
  ],
  'Estado Civil': ['Marital status', 'Estado civil', 'Stato civile'],
  'Este cadastro não está disponível para você.': [
    'This record is not available to you.',
    'Este registro no está disponible para usted.',
    'Questa scheda non è disponibile per te.',
  ],
  Imagem: ['Picture', 'Imagen', 'Immagine'],
  Itálico: ['Italic', 'Cursiva', 'Corsivo'],
  Link: ['Link', 'Enlace', 'Link'],
  'Link inválido': ['Invalid link', 'Enlace no válido', 'Link non valido'],
  'Mês anterior': ['Previous month', 'Mes anterior', 'Mese precedente'],
  'Meu Cadastro': ['My record', 'Mi registro', 'La mia scheda'],
  Minuto: ['Minute', 'Minuto', 'Minuto'],
  'Mostrar senha': ['Show password', 'Mostrar contraseña', 'Mostra password'],
  'Não foi possível carregar os dados.': [
    'The data could not be loaded.',
    'No se pudieron cargar los datos.',
    'Impossibile caricare i dati.',
  ],
  'Não foi possível carregar suas configurações': [
    'Your settings could not be loaded',
    'No se pudo cargar su configuración',
    'Non è stato possibile caricare le impostazioni',
  ],
  'Não foi possível concluir. Tente novamente.': [
    'It could not be done. Please try again.',
    'No se pudo completar. Inténtelo de nuevo.',
    'Non è stato possibile completare l’operazione. Riprova.',
  ],
  'Não foi possível obter sua localização': [
    'Your location could not be found',
    'No fue posible obtener su ubicación',
    'Non è stato possibile ottenere la tua posizione',
  ],
  Negrito: ['Bold', 'Negrita', 'Grassetto'],
  'Nenhum endereço encontrado': ['No address found', 'No se encontró ninguna dirección', 'Nessun indirizzo trovato'],
  'Nenhuma câmera foi encontrada neste aparelho.': [
    'No camera was found on this device.',
    'No se encontró ninguna cámara en este dispositivo.',
    'Nessuna fotocamera trovata su questo dispositivo.',
  ],
  'O país deve ser informado': ['Please choose the country', 'Indique el país', 'Indica il paese'],
  País: ['Country', 'País', 'Paese'],
  'Parte escolhida da foto: mova com as setas': [
    'Chosen part of the photo: move it with the arrow keys',
    'Parte elegida de la foto: muévala con las flechas',
    'Parte scelta della foto: spostala con le frecce',
  ],
  Pausar: ['Pause', 'Pausar', 'Pausa'],
  'Permita o uso da câmera para tirar a foto.': [
    'Allow the use of the camera to take the photo.',
    'Permita el uso de la cámara para tomar la foto.',
    "Consenti l'uso della fotocamera per scattare la foto.",
  ],
  'Posição do áudio': ['Position in the recording', 'Posición del audio', 'Posizione dell’audio'],
  'Próximo ano': ['Next year', 'Año siguiente', 'Anno successivo'],
  'Próximo mês': ['Next month', 'Mes siguiente', 'Mese successivo'],
  'QR Code': ['QR code', 'Código QR', 'Codice QR'],
  Sublinhado: ['Underline', 'Subrayado', 'Sottolineato'],
  Tachado: ['Strike-through', 'Tachado', 'Barrato'],
  'Telefone Celular': ['Mobile phone', 'Teléfono móvil', 'Cellulare'],
  'Telefone Residencial': ['Home phone', 'Teléfono fijo', 'Telefono di casa'],
  'Tentar novamente': ['Try again', 'Intentar de nuevo', 'Riprova'],
  'Título 1': ['Heading 1', 'Título 1', 'Titolo 1'],
  'Título 2': ['Heading 2', 'Título 2', 'Titolo 2'],
  Tocar: ['Play', 'Reproducir', 'Riproduci'],
  'Toque no link para abrir a página.': [
    'Tap the link to open the page.',
    'Toque el enlace para abrir la página.',
    'Tocca il link per aprire la pagina.',
  ],
  'Usar minha localização': ['Use my location', 'Usar mi ubicación', 'Usa la mia posizione'],
  Vídeo: ['Video', 'Video', 'Video'],
  'Voltar 10 segundos': ['Back 10 seconds', 'Retroceder 10 segundos', 'Indietro di 10 secondi'],
};

import type { Textos } from '../textos.ts';

const repetido = (dado: string, en: string, es: string, it: string): Textos => ({
  [`Identificamos que já há um cadastro com seu ${dado}. Caso não lembre sua senha, utilize o menu `]: [
    `There is already a registration with your ${en}. If you don't remember your password, use the menu`,
    `Ya existe un registro con su ${es}. Si no recuerda su contraseña, use el menú`,
    `Esiste già una registrazione con ${it}. Se non ricordi la password, usa il menu`,
  ],
  [`Identificamos que já há um cadastro com seu ${dado}. Caso não lembre sua senha, utilize o menu 'Esqueceu sua senha?' para resgatá-la`]:
    [
      `There is already a registration with your ${en}. If you don't remember your password, use the menu 'Forgot your password?' to recover it`,
      `Ya existe un registro con su ${es}. Si no recuerda su contraseña, use el menú '¿Olvidó su contraseña?' para recuperarla`,
      `Esiste già una registrazione con ${it}. Se non ricordi la password, usa il menu 'Hai dimenticato la password?' per recuperarla`,
    ],
});

/** Sign-up, the server-defined forms, and the labels of the demonstration's own. */
export const cadastro: Textos = {
  ...repetido('e-mail', 'e-mail', 'correo electrónico', 'la tua e-mail'),
  ...repetido('CPF', 'CPF', 'CPF', 'il tuo CPF'),
  'para resgatá-la': ['to recover it', 'para recuperarla', 'per recuperarla'],
  'Essa conta do facebook já está vinculada a outro usuário': [
    'This Facebook account is already linked to another user',
    'Esa cuenta de Facebook ya está vinculada a otro usuario',
    'Questo account Facebook è già collegato a un altro utente',
  ],
  'Cadastro realizado com sucesso!': [
    'Registration saved successfully!',
    '¡Registro realizado con éxito!',
    'Registrazione completata!',
  ],
  'Agora entre com seu usuário e sua senha.': [
    'Now sign in with your user and password.',
    'Ahora entre con su usuario y su contraseña.',
    'Ora accedi con il tuo utente e la tua password.',
  ],
  'Nome incorreto, necessário ter pelo menos um sobrenome.': [
    'Incorrect name: at least one surname is needed.',
    'Nombre incorrecto: hace falta al menos un apellido.',
    'Nome non corretto: serve almeno un cognome.',
  ],
  'Verifique se todos os campos foram preenchidos corretamente.': [
    'Please check that all fields are filled in correctly.',
    'Compruebe que todos los campos estén bien rellenados.',
    'Controlla che tutti i campi siano compilati correttamente.',
  ],
  'Campo Obrigatório': ['Required field', 'Campo obligatorio', 'Campo obbligatorio'],
  'Campo deve conter no máximo': ['At most', 'El campo debe tener como máximo', 'Il campo deve contenere al massimo'],
  'E-mail Inválido': ['Invalid e-mail', 'Correo electrónico no válido', 'E-mail non valida'],
  'Ao clicar em cadastrar, você concorda com nossos': [
    'By tapping the button below you agree to our',
    'Al tocar el botón de abajo, acepta nuestros',
    'Toccando il pulsante qui sotto accetti i nostri',
  ],
  'Termos de Uso e Política de Privacidade': [
    'Terms of Use and Privacy Policy',
    'Términos de Uso y Política de Privacidad',
    'Termini di utilizzo e Informativa sulla privacy',
  ],
  'Alterar Endereço': ['Change address', 'Cambiar dirección', "Cambia l'indirizzo"],
  'Selecione sua igreja': ['Choose your church', 'Seleccione su iglesia', 'Scegli la tua chiesa'],
  'Buscar Igreja': ['Search for a church', 'Buscar iglesia', 'Cerca una chiesa'],
  Cadastro: ['Registration', 'Registro', 'Registrazione'],
  'Código da Igreja': ['Church code', 'Código de la iglesia', 'Codice della chiesa'],
  'O código deve ser informado': ['Please enter the code', 'Debe indicar el código', 'Inserisci il codice'],
  'Informe o código fornecido por sua igreja': [
    'Enter the code that your church gave you',
    'Introduzca el código que le dio su iglesia',
    'Inserisci il codice che ti ha dato la tua chiesa',
  ],
  'Código inválido': ['Invalid code', 'Código no válido', 'Codice non valido'],
  Continuar: ['Continue', 'Continuar', 'Continua'],

  Contato: ['Contact', 'Contacto', 'Contatti'],
  'Sobre Você': ['About you', 'Sobre usted', 'Su di te'],
  'Vida na Igreja': ['Life in the church', 'Vida en la iglesia', 'Vita in chiesa'],
  Responsável: ['Guardian', 'Responsable', 'Responsabile'],
  'Nome Completo': ['Full name', 'Nombre completo', 'Nome completo'],
  'Como gosta de ser chamado': ['Preferred name', 'Cómo le gusta que le llamen', 'Come preferisci essere chiamato'],
  Feminino: ['Female', 'Femenino', 'Femmina'],
  Masculino: ['Male', 'Masculino', 'Maschio'],
  'Solteiro(a)': ['Single', 'Soltero/a', 'Single'],
  'Casado(a)': ['Married', 'Casado/a', 'Sposato/a'],
  'Divorciado(a)': ['Divorced', 'Divorciado/a', 'Divorziato/a'],
  'Viúvo(a)': ['Widowed', 'Viudo/a', 'Vedovo/a'],
  'Telefone Comercial': ['Work phone', 'Teléfono del trabajo', 'Telefono di lavoro'],
  'Telefone para Contato': ['Contact phone', 'Teléfono de contacto', 'Telefono di contatto'],
  Profissão: ['Profession', 'Profesión', 'Professione'],
  'Onde gostaria de servir': ['Where would you like to serve', 'Dónde le gustaría servir', 'Dove vorresti servire'],
  'Já fui batizado': ['I have been baptised', 'Ya fui bautizado', 'Sono già battezzato'],
  'Gostaria de receber uma visita': ['Would like a visit', 'Quisiera recibir una visita', 'Vorrei ricevere una visita'],
  Parentesco: ['Relationship', 'Parentesco', 'Parentela'],
  filho: ['son', 'hijo', 'figlio'],
  filha: ['daughter', 'hija', 'figlia'],
  pai: ['father', 'padre', 'padre'],
  mãe: ['mother', 'madre', 'madre'],
  avô: ['grandfather', 'abuelo', 'nonno'],
  avó: ['grandmother', 'abuela', 'nonna'],
  Observações: ['Notes', 'Observaciones', 'Note'],

  'Instituição não encontrada': ['Institution not found', 'Institución no encontrada', 'Istituzione non trovata'],
  'Formulário não encontrado': ['Form not found', 'Formulario no encontrado', 'Modulo non trovato'],
  'Link inválido': ['Invalid link', 'Enlace no válido', 'Link non valido'],
  'Você não pode alterar este cadastro': [
    'You may not change this record',
    'Usted no puede modificar este registro',
    'Non puoi modificare questi dati',
  ],
  'Você não pode fazer este cadastro': [
    'You may not register this person',
    'Usted no puede registrar a esta persona',
    'Non puoi registrare questa persona',
  ],
  'O e-mail informado não é válido': [
    'This e-mail is not valid',
    'El correo indicado no es válido',
    "L'e-mail indicata non è valida",
  ],
  'Já há um cadastro com este e-mail': [
    'This e-mail is already registered',
    'Ya existe un registro con ese correo',
    'Questa e-mail è già registrata',
  ],
  'Já há um cadastro com este CPF': [
    'This CPF is already registered',
    'Ya existe un registro con ese CPF',
    'Questo CPF è già registrato',
  ],
  'A profissão deve ser informada': [
    'Please enter the profession',
    'Debe indicar la profesión',
    'Inserisci la professione',
  ],
  'Essa profissão já está na lista': [
    'This profession is already on the list',
    'Esa profesión ya está en la lista',
    "Questa professione è già nell'elenco",
  ],
  'Edição de Pessoa': ['Edit Person', 'Editar persona', 'Modifica persona'],
  'Edição de Visitante': ['Edit Visitor', 'Editar visitante', 'Modifica visitatore'],
};

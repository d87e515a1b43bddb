import type { Textos } from '../textos.ts';

/** The editors of a person's address and personal data. */
export const textos: Textos = {
  'Atualizar Endereço': ['Update address', 'Actualizar dirección', 'Aggiorna indirizzo'],
  Pais: ['Country', 'País', 'Paese'],
  'Caixa Postal': ['P.O. Box', 'Apartado postal', 'Casella postale'],
  CEP: ['Postcode', 'Código postal', 'CAP'],
  Buscar: ['Search', 'Buscar', 'Cerca'],
  'Área/Região': ['Area/Region', 'Área/Región', 'Area/Regione'],
  Logradouro: ['Street', 'Calle', 'Via'],
  Número: ['Number', 'Número', 'Numero'],
  Complemento: ['Flat, block', 'Complemento', 'Interno, scala'],
  Bairro: ['District', 'Barrio', 'Quartiere'],
  Estado: ['State', 'Estado', 'Stato'],
  Cidade: ['City', 'Ciudad', 'Città'],
  Latitude: ['Latitude', 'Latitud', 'Latitudine'],
  Longitude: ['Longitude', 'Longitud', 'Longitudine'],
  'Atenção!': ['Attention!', '¡Atención!', 'Attenzione!'],
  'Deseja atualizar sua localização com base em seu local atual?': [
    'Do you want to update your location to where you are now?',
    '¿Desea actualizar su ubicación según el lugar donde está ahora?',
    'Vuoi aggiornare la tua posizione con il luogo in cui ti trovi?',
  ],
  'Preencha os campos obrigatórios': [
    'Fill in the required fields',
    'Complete los campos obligatorios',
    'Compila i campi obbligatori',
  ],
  'Você não tem permissão para editar este cadastro': [
    'You may not edit this record',
    'No tiene permiso para editar este registro',
    'Non hai il permesso di modificare questo profilo',
  ],
  'CPF inválido': ['Invalid CPF', 'CPF no válido', 'CPF non valido'],
  'Atualizar Dados Pessoais': ['Update Personal Data', 'Actualizar datos personales', 'Aggiorna dati personali'],
  Nome: ['Name', 'Nombre', 'Nome'],
  'A data de nascimento deve ser informada': [
    'Please enter the date of birth',
    'Indique la fecha de nacimiento',
    'Indica la data di nascita',
  ],
  'O sexo deve ser informado': ['Please choose the sex', 'Indique el sexo', 'Indica il sesso'],
  Telefone: ['Phone', 'Teléfono', 'Telefono'],
  Operadora: ['Carrier', 'Operador', 'Operatore'],
  'E-mail inválido': ['Invalid e-mail', 'Correo electrónico no válido', 'E-mail non valida'],
};

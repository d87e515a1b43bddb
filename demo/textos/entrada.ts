import type { Textos } from '../textos.ts';

/** Sign-in and what every page says. */
export const entrada: Textos = {
  Voltar: ['Back', 'Volver', 'Indietro'],
  Cancelar: ['Cancel', 'Cancelar', 'Annulla'],
  Sim: ['Yes', 'Sí', 'Sì'],
  Não: ['No', 'No', 'No'],
  Erro: ['Error', 'Error', 'Errore'],
  OK: ['OK', 'Aceptar', 'OK'],
  'Conexão perdida, tente mais tarde.': [
    'Connection lost, please try again later.',
    'Se perdió la conexión, inténtelo más tarde.',
    'Connessione persa, riprova più tardi.',
  ],
  'Necessário Login': ['Sign-in required', 'Es necesario iniciar sesión', 'Accesso richiesto'],
  'Para utilizar essa funcionalidade é necessário fazer login': [
    'You need to sign in to use this feature',
    'Para usar esta función es necesario iniciar sesión',
    'Per usare questa funzione è necessario accedere',
  ],
  'Fazer Login': ['Sign in', 'Iniciar sesión', 'Accedi'],
  Usuário: ['User', 'Usuario', 'Utente'],
  Senha: ['Password', 'Contraseña', 'Password'],
  ENTRAR: ['SIGN IN', 'ENTRAR', 'ACCEDI'],
  'Mostrar senha': ['Show password', 'Mostrar contraseña', 'Mostra password'],
  'Esconder senha': ['Hide password', 'Ocultar contraseña', 'Nascondi password'],
  'Usuário ou Senha Inválida': [
    'Invalid user or password',
    'Usuario o contraseña incorrectos',
    'Utente o password non validi',
  ],
  'Esqueceu sua senha?': ['Forgot your password?', '¿Olvidó su contraseña?', 'Hai dimenticato la password?'],
  Cadastrar: ['Sign up', 'Registrarse', 'Registrati'],
  'Entrar com o Facebook': ['Sign in with Facebook', 'Entrar con Facebook', 'Accedi con Facebook'],
  'Nenhum usuário encontrado vinculado a esse facebook': [
    'No user is linked to this Facebook account',
    'Ningún usuario está vinculado a ese Facebook',
    'Nessun utente è collegato a questo Facebook',
  ],
  Validando: ['Checking', 'Validando', 'Verifica in corso'],
  'Novo Cadastro': ['New registration', 'Nuevo registro', 'Nuova registrazione'],
};

// The demonstration's dates are relative to today, in the machine's own calendar.

const dois = (numero: number) => String(numero).padStart(2, '0');

/** "YYYY-MM-DD" of a day from now on. */
export function dia(daquiA = 0, anos = 0) {
  const data = new Date();
  data.setDate(data.getDate() + daquiA);
  data.setFullYear(data.getFullYear() + anos);
  return `${data.getFullYear()}-${dois(data.getMonth() + 1)}-${dois(data.getDate())}`;
}

/** "YYYY-MM-DD HH:mm:ss" of a day from now on. */
export function momento(daquiA = 0, hora = '09:00') {
  return `${dia(daquiA)} ${hora}:00`;
}

export const agora = () => momento(0, new Date().toTimeString().slice(0, 5));

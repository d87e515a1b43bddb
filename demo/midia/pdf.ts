/*
 * Builds a one-page PDF as a single string, noting where each object starts so that the closing
 * table can point to it. Lengths and positions are counted in characters, which match the bytes
 * only because the string is finally encoded as latin1.
 */
import { Arquivo } from '../api.ts';

/** A page with a title and lines of text, written by hand: small, and any reader opens it. */
export function pdf(titulo: string, linhas: string[]) {
  // Parentheses delimit PDF strings, so they and the backslash are escaped: "a(b" becomes
  // "(a\(b)".
  const texto = (linha: string) => `(${linha.replace(/[\\()]/g, '\\$&')})`;
  const conteudo = [
    'BT /F2 22 Tf 60 760 Td',
    `${texto(titulo)} Tj /F1 12 Tf 0 -20 Td 18 TL`,
    ...linhas.map((linha) => `T* ${texto(linha)} Tj`),
    'ET',
  ].join('\n');
  const fonte = (nome: string) => `<< /Type /Font /Subtype /Type1 /BaseFont /${nome} /Encoding /WinAnsiEncoding >>`;
  const objetos = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R /F2 6 0 R >> >> >>',
    `<< /Length ${conteudo.length} >>\nstream\n${conteudo}\nendstream`,
    fonte('Helvetica'),
    fonte('Helvetica-Bold'),
  ];
  let arquivo = '%PDF-1.4\n';
  const inicios = objetos.map((objeto, i) => {
    // Must be read before the object is appended.
    const inicio = arquivo.length;
    arquivo += `${i + 1} 0 obj\n${objeto}\nendobj\n`;
    return `${String(inicio).padStart(10, '0')} 00000 n \n`;
  });
  const tabela = arquivo.length;
  arquivo += `xref\n0 ${objetos.length + 1}\n0000000000 65535 f \n${inicios.join('')}`;
  arquivo += `trailer\n<< /Size ${objetos.length + 1} /Root 1 0 R >>\nstartxref\n${tabela}\n%%EOF\n`;
  return new Arquivo('application/pdf', Buffer.from(arquivo, 'latin1'));
}

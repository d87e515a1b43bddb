// A drawn portrait for each person of the demonstration, always the same one.
import { Arquivo } from './api.ts';
import type { PessoaDemo } from './pessoa-dados.ts';

/**
 * Colours are picked by remainder, so adding or removing one in any of these lists changes the
 * portraits of many people.
 */
const fundos = ['#cfe3f5', '#f7d9c4', '#d8ecd2', '#e4d7f2', '#fbe7b2', '#f3cfd6', '#cdeae6'];
const peles = ['#f6cfae', '#e3aa7d', '#c68555', '#8f5a3a', '#6b4028'];
const cabelos = ['#2b1d17', '#4a2f21', '#7a4a2a', '#b07a3c', '#1c1c22'];
const roupas = ['#3a2f8f', '#b45309', '#0f766e', '#9d174d', '#1d4ed8', '#4d7c0f'];

/**
 * Nothing here is random: the features come from id, sex, birth year and family, so the drawing
 * changes only with these or as the person ages.
 */
export function retrato({ id, idSexo, nascimento, familia }: PessoaDemo) {
  // Counts calendar years, without looking at the month. Someone without a birth date is drawn as
  // 30, neither child nor grey.
  const idade = nascimento ? new Date().getFullYear() - Number(nascimento.slice(0, 4)) : 30;
  const mulher = Number(idSexo) === 2;
  const crianca = idade < 13;
  // A family looks alike.
  const sangue = [...familia].reduce((soma, letra) => soma + letra.charCodeAt(0), 0);
  // Skin depends on the family alone, while hair adds the id, so relatives share the one and may
  // differ in the other.
  const pele = peles[sangue % peles.length];
  const cabelo = idade > 59 ? '#d5d5da' : cabelos[(sangue + id) % cabelos.length];
  const roupa = roupas[id % roupas.length];
  const costas = mulher ? `<path d="M56 92c0-72 88-72 88 0v${crianca ? 34 : 60}H56z" fill="${cabelo}"/>` : '';
  const franja = mulher
    ? 'M62 96c2-30 14-44 38-44s36 14 38 44c-8-18-20-26-34-28-10 12-26 20-42 28z'
    : 'M61 92c-2-34 16-46 39-46s41 12 39 46c-4-14-8-20-12-23-18 3-40 3-54 0-4 3-8 9-12 23z';
  // Men over 24 whose id is a multiple of 3 have a beard, such as 9 or 12.
  const barba = !mulher && idade > 24 && id % 3 === 0;
  // Everyone over 45 wears glasses, and so does each seventh id, children included.
  const oculos = idade > 45 || id % 7 === 0;
  // SVG paints in document order: the long hair comes first to lie behind the shoulders and face,
  // and fringe, eyes and glasses come last to lie on top.
  return new Arquivo(
    'image/svg+xml',
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200">
<rect width="200" height="200" fill="${fundos[id % fundos.length]}"/>
${costas}
<path d="M28 200c2-38 30-50 72-50s70 12 72 50z" fill="${roupa}"/>
<path d="M86 130h28v24c-6 10-22 10-28 0z" fill="${pele}"/>
<path d="M86 138c8 8 20 8 28 0v6c-8 8-20 8-28 0z" opacity=".15"/>
<circle cx="62" cy="100" r="7" fill="${pele}"/><circle cx="138" cy="100" r="7" fill="${pele}"/>
<path d="M62 92c0-52 76-52 76 0 0 34-16 52-38 52s-38-18-38-52z" fill="${pele}"/>
${barba ? `<path d="M62 100c2 32 16 46 38 46s36-14 38-46c-6 14-12 18-20 18H82c-8 0-14-4-20-18z" fill="${cabelo}"/>` : ''}
<path d="${franja}" fill="${cabelo}"/>
<circle cx="85" cy="100" r="4" fill="#2a2523"/><circle cx="115" cy="100" r="4" fill="#2a2523"/>
${oculos ? '<g fill="none" stroke="#3b3b46" stroke-width="2.5"><circle cx="85" cy="100" r="11"/><circle cx="115" cy="100" r="11"/><path d="M96 99h8"/></g>' : ''}
<path d="M88 ${barba ? 124 : 120}c6 8 18 8 24 0z" fill="#fff"/>
</svg>`,
  );
}

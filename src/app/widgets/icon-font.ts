/** The font of the icons that the platform names by style class. It comes with the first icon. */
export function loadIconFont() {
  const id = 'icones';
  if (document.getElementById(id)) return;
  document.head.append(Object.assign(document.createElement('link'), { id, rel: 'stylesheet', href: 'icones.css' }));
}

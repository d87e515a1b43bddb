const passo = 2;

/**
 * One step larger (1) or smaller (-1) from the lyrics' base size; gives the new one, which stays above zero. Lyrics of
 * bare lines follow their block. In any others each piece of text is sized, since it may bring a size of its own.
 */
export function zoom(letra: HTMLElement, fontSize: number, sentido: 1 | -1) {
  const novo = Math.max(passo, fontSize + passo * sentido);
  if (letra.querySelector('p') || !letra.querySelector('br')) {
    const textos = document.createTreeWalker(letra, NodeFilter.SHOW_TEXT);
    while (textos.nextNode())
      textos.currentNode.parentElement!.style.fontSize = `${novo * (sentido > 0 ? 1.2 : 0.8)}px`;
  }
  letra.style.fontSize = `${novo}px`;
  return novo;
}

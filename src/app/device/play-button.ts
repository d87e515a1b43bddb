import { inject, Injectable, Injector } from '@angular/core';
import { Translator } from '../base/translator';
import { Links } from './links';

/** The video service's player under the names that the markup of any institution may use. */
const anyPlayer = /^https?:\/\/(www\.)?youtube(-nocookie)?\.com\/embed\//i;

const look = 'display: block; width: 100%; aspect-ratio: 1.78; background: #000; color: #fff; font: inherit';
const icon = `<svg viewBox="0 0 24 24" width="64" height="64" fill="currentColor" aria-hidden="true">
  <path d="M8 5v14l11-7z" /></svg><br>`;

/** The page of what a player of the video service shows: opened on its own, the player would refuse too. */
export function videoPage(player: string) {
  const { YOUTUBE_URL } = servicosExternos;
  if (!anyPlayer.test(player) && !player.startsWith(`${YOUTUBE_URL}/embed/`)) return undefined;
  const { pathname, searchParams } = new URL(player);
  const id = pathname.split('/embed/')[1]?.split('/')[0] ?? '';
  const value = (name: string) => encodeURIComponent(searchParams.get(name) ?? '');
  if (id === 'live_stream') return `${YOUTUBE_URL}/channel/${value('channel')}/live`;
  if (id === 'videoseries' || !id) return `${YOUTUBE_URL}/playlist?list=${value('list')}`;
  return `${YOUTUBE_URL}/watch?v=${id}${value('start') && `&t=${value('start')}`}`;
}

/** A player of one of the services whose videos the news show. */
export function isPlayer(address: string) {
  const { FACEBOOK_URL, VIMEO_PLAYER_URL } = servicosExternos;
  const others = [`${VIMEO_PLAYER_URL}/video/`, `${FACEBOOK_URL}/plugins/video.php?`];
  return Boolean(videoPage(address)) || others.some((player) => address.startsWith(player));
}

/**
 * The video service plays only in frames of a web address, and the iOS build has none. There a button stands in the
 * frame's place, and opens the video in the application's own browser.
 */
@Injectable({ providedIn: 'root' })
export class PlayButton {
  private readonly injector = inject(Injector);
  private readonly translator = inject(Translator);
  /** Only iOS gives its web view this object, through which the plugins are reached. */
  private readonly needed = !instituicaoConstants.IS_PWA && 'webkit' in window;

  constructor() {
    if (!this.needed) return;
    // Markup reaches the page as text, without listeners. No button from outside gets through its cleaning.
    document.addEventListener('click', ({ target }) => {
      const button = (target as Element).closest<HTMLElement>('button[data-video]');
      if (button) this.show(button.dataset['video']);
    });
  }

  /** For a page's own play button. False where the player's frame will do. */
  open(player: string) {
    const page = this.needed && videoPage(player);
    if (page) this.show(page);
    return Boolean(page);
  }

  /** The button for a frame that has its page; none where the frame itself will do. */
  insteadOf(frame: HTMLIFrameElement) {
    const page = this.needed && videoPage(frame.src);
    if (!page) return undefined;
    const button = Object.assign(document.createElement('button'), { type: 'button', innerHTML: icon });
    button.append(this.translator.instant('Assistir ao vídeo'));
    button.style.cssText = look;
    button.dataset['video'] = page;
    return button;
  }

  private show(page: string | undefined) {
    void this.injector.get(Links).open(page, '_blank');
  }
}

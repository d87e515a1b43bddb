import { Pipe, type PipeTransform } from '@angular/core';
import { typedAddress } from '../device/links';

@Pipe({ name: 'videoFacebook' })
export class VideoFacebookPipe implements PipeTransform {
  transform(video: string | null | undefined) {
    if (!video) return '';
    const { FACEBOOK_URL, FACEBOOK_APP_ID } = servicosExternos;
    const href = encodeURIComponent(typedAddress(video) || video);
    const app = FACEBOOK_APP_ID ? `&appId=${FACEBOOK_APP_ID}` : '';
    const query = `href=${href}${app}&width=370&height=210&show_text=false`;
    return `${FACEBOOK_URL}/plugins/video.php?${query}`;
  }
}

@Pipe({ name: 'videoVimeo' })
export class VideoVimeoPipe implements PipeTransform {
  transform(video: string | null | undefined) {
    const { VIMEO_URL, VIMEO_PLAYER_URL } = servicosExternos;
    const player = typedAddress(video).replace(`${VIMEO_URL}/`, `${VIMEO_PLAYER_URL}/video/`);
    // Only the player that the build itself names may do without https.
    return /^https:/i.test(player) || player.startsWith(`${VIMEO_PLAYER_URL}/`) ? player : '';
  }
}

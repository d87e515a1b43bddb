import { videoPage } from './play-button';

it.each([
  ['https://youtube.test/embed/a-B_1?rel=0&autoplay=1', 'https://youtube.test/watch?v=a-B_1'],
  ['https://www.youtube-nocookie.com/embed/abc/?start=90', 'https://youtube.test/watch?v=abc&t=90'],
  ['http://youtube.com/embed/videoseries?list=PL1', 'https://youtube.test/playlist?list=PL1'],
  ['https://www.youtube.com/embed/live_stream?channel=UC1', 'https://youtube.test/channel/UC1/live'],
  ['https://youtube.com.outro.test/embed/abc', undefined],
  ['https://player.test/video/1', undefined],
  ['', undefined],
])('the page of the player %s is %s', (player, page) => expect(videoPage(player)).toBe(page));

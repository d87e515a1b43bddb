import { formatarSegundos } from './audio-player';
import { enderecoPlayer } from './video-player';

describe('players', () => {
  it.each([
    ['https://www.youtube.test/watch?list=1&v=abc', '/embed/abc'],
    ['https://curto.test/abc', '/embed/abc'],
    ['https://curto.test/abc?t=90', '/embed/abc?t=90'],
    ['https://youtube.test/embed/abc', '/embed/abc'],
    ['www.youtube.test/watch?v=abc', '/embed/abc'],
    ['curto.test/abc', '/embed/abc'],
    ['https://youtube.test/canal', undefined],
    ['youtube', undefined],
    [undefined, undefined],
  ])('finds the player of the video %s', (video, player) => {
    const address = enderecoPlayer(video, true);
    if (player) {
      expect(address.startsWith(`https://youtube.test${player}`)).toBe(true);
      expect(new URL(address).searchParams.get('autoplay')).toBe('1');
    } else expect(address).toBe('');
  });

  it('writes a time as hours, minutes and seconds', () => {
    expect([0, 75.9, 3661].map(formatarSegundos)).toEqual(['00:00:00', '00:01:15', '01:01:01']);
  });
});

/*
 * Takes, edits and uploads photos in a browser whose camera plays a film made here, then fetches
 * what the platform kept and checks its size and colours. Each quarter of the film has its own
 * colour, so a mirrored, turned or wrongly cut picture shows as a changed row of letters. The film
 * has to be on disk before the browser starts with its path. guardada names the corners in the
 * order top left, top right, bottom left, bottom right, and "r g b rgb" is the untouched picture.
 */
import assert from 'node:assert/strict';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import { buildWith, phone, uncovered } from '../harness.ts';

// What the camera sees: red and green above, blue and white beneath.
const folder = mkdtempSync(join(tmpdir(), 'camera-'));
const film = join(folder, 'film.y4m');
writeFileSync(film, filme(320, 240));
after(() => rmSync(folder, { recursive: true }));

/**
 * The flags put a fake device in place of the camera, grant the permission without a dialog and
 * play the film written above.
 */
const it = phone(
  {},
  {
    args: [
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      `--use-file-for-fake-video-capture=${film}`,
    ],
  },
);

/**
 * Builds an uncompressed film in which the two colour planes have half the width and half the
 * height of the brightness plane. At 320 by 240 these are 76800, 19200 and 19200 bytes. Both sides
 * must be even, or the halves would not be whole numbers.
 */
function filme(width: number, height: number) {
  // Fills a plane by quarters: the right half adds 1 to the index and the lower half adds 2. At
  // 320 by 240, byte 38600 lies in column 200 and past the middle at 38400, so it takes index 3,
  // the white quarter.
  const plane = (values: number[], w: number, h: number) =>
    Buffer.from(Array.from({ length: w * h }, (_, i) => values[(i % w < w / 2 ? 0 : 1) + (i < (w * h) / 2 ? 0 : 2)]!));
  // Read the three planes by column: the first values of each together make red, the second green,
  // the third blue and the last white.
  const frame = [
    Buffer.from('FRAME\n'),
    plane([81, 145, 41, 235], width, height),
    plane([90, 54, 240, 128], width / 2, height / 2),
    plane([240, 34, 110, 128], width / 2, height / 2),
  ];
  // The frame is written twice unchanged, so the moment at which a photo is taken makes no
  // difference.
  return Buffer.concat([Buffer.from(`YUV4MPEG2 W${width} H${height} F10:1 Ip A1:1 C420\n`), ...frame, ...frame]);
}

const beatriz = () => it.platform.dados.pessoas[0]!;

const tocar = (texto: string) => it.page.getByText(texto, { exact: true }).click();

/** The picture as the platform gives it out: its size, and the colour near each corner. */
async function guardada(foto: unknown) {
  // The relative address keeps the picture on the page's own origin. From a foreign one, the
  // canvas would refuse to give its pixels back.
  const address = `/legado/public/download/${foto}`;
  const type = (await it.page.request.get(address)).headers()['content-type'];
  const picture = await it.page.evaluate(async (src) => {
    const image = Object.assign(new Image(), { src });
    // Until the picture is decoded, its size and pixels cannot be relied on.
    await image.decode();
    const { width, height } = image;
    const context = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!;
    context.drawImage(image, 0, 0);
    // The position is a share of the size: 0.1 of 192 is 19.2, so pixel 19 is read. Each channel
    // above 127 gives its letter, which leaves room for JPEG losses: 250, 10, 5 is "r", white is
    // "rgb" and black gives nothing.
    const colour = (x: number, y: number) => {
      const [r, g, b] = context.getImageData(x * width, y * height, 1, 1).data;
      return (r! > 127 ? 'r' : '') + (g! > 127 ? 'g' : '') + (b! > 127 ? 'b' : '');
    };
    return { width, height, cores: [colour(0.1, 0.1), colour(0.9, 0.1), colour(0.1, 0.9), colour(0.9, 0.9)].join(' ') };
  }, address);
  return { type, ...picture };
}

test('a photo is taken, mirrored and uploaded as the square that was chosen', async () => {
  await it.open('ModalPessoaPage', { idPessoa: 1, meuCadastro: true });
  await tocar('Alterar Foto');
  await tocar('Camera');
  await tocar('Tirar Foto');
  await tocar('Flip X');
  await tocar('Salvar');
  await it.page.getByText('Foto atualizada com sucesso!').waitFor();
  // The name is read after the success message, when the person already has the new picture. The
  // record beneath must then show that one.
  await it.page.locator(`page-modal-pessoa img[src$="${beatriz().foto}"]`).waitFor();
  // The square covers eight tenths of the shorter side: 240 gives 192. "Flip X" swaps left and
  // right, so "r g b rgb" becomes "g r rgb b".
  assert.deepEqual(await guardada(beatriz().foto), {
    type: 'image/jpeg',
    width: 192,
    height: 192,
    cores: 'g r rgb b',
  });
});

for (const passos of [['Resetar'], ['Cancelar', 'Tirar Foto']]) {
  test(`no mirroring is left after ${passos.join(' and ')}`, async () => {
    await it.open('FotoPage', { pessoa: { id: beatriz().id } });
    for (const passo of ['Tirar Foto', 'Flip X', 'Flip Y', ...passos, 'Salvar']) await tocar(passo);
    // The page closes after the upload, so waiting for that keeps guardada from reading the
    // previous picture.
    await it.page.locator('page-foto').waitFor({ state: 'detached' });
    assert.equal((await guardada(beatriz().foto)).cores, 'r g b rgb');
  });
}

test('the square is moved with a finger and with the keyboard, and the picture zoomed', async () => {
  await it.open('FotoPage', { pessoa: { id: beatriz().id } });
  await tocar('Tirar Foto');
  for (let i = 0; i < 8; i++) await tocar('Zoom +');
  const square = it.page.getByLabel('Parte escolhida da foto: mova com as setas');
  const { x, y } = (await square.boundingBox())!;
  // The pointer takes hold 20 pixels inside the square and moves 300 to the right at the same
  // height, so the way down is left to the arrow keys. White is the lower right quarter: without
  // the drag blue would show on the left, and without the keys green would show above.
  await it.page.mouse.move(x + 20, y + 20);
  await it.page.mouse.down();
  await it.page.mouse.move(x + 320, y + 20, { steps: 4 });
  await it.page.mouse.up();
  for (let i = 0; i < 40; i++) await square.press('ArrowDown');
  await tocar('Salvar');
  await it.page.locator('page-foto').waitFor({ state: 'detached' });
  assert.equal((await guardada(beatriz().foto)).cores, 'rgb rgb rgb rgb');
});

test('a refused or lost upload keeps the picture, which can be sent again', async () => {
  const antes = beatriz().foto;
  await it.open('FotoPage', { pessoa: { id: beatriz().id } });
  await tocar('Tirar Foto');
  it.platform.api.modos = [{ modo: 'recusar', caminho: '/pessoa/upload-foto' }];
  await tocar('Salvar');
  await it.page.getByText('Operação recusada pela demonstração').waitFor();
  await tocar('OK');
  it.platform.api.modos = [{ modo: 'falhar', caminho: '/pessoa/upload-foto' }];
  await tocar('Salvar');
  await it.page.getByText('Conexão perdida, tente mais tarde.').waitFor();
  await uncovered(it.page);
  // The name is unchanged, so neither attempt stored anything. The last "Salvar" sends the same
  // photo, with no new one taken.
  assert.equal(beatriz().foto, antes);
  it.platform.api.modos = [];
  await tocar('Salvar');
  await it.page.locator('page-foto').waitFor({ state: 'detached' });
  assert.equal((await guardada(beatriz().foto)).cores, 'r g b rgb');
});

test('on an iPhone the photo comes from a file: the right way up and at its own resolution', async () => {
  const { page } = it;
  // Init scripts run before the page's own, so the application sees an iPhone from the start.
  await page.addInitScript(() => Object.defineProperty(navigator, 'userAgent', { value: 'iPhone' }));
  await it.open('ModalPessoaPage', { idPessoa: 1, meuCadastro: true });
  // Draws a picture 4000 wide and 3000 high, red on the left and blue on the right. Turned a
  // quarter to the right, the left side comes out on top, hence "r r b b" below. The shorter side
  // is still 3000, and eight tenths of it are 2400.
  const base64 = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 4000, height: 3000 });
    const context = canvas.getContext('2d')!;
    context.fillStyle = '#f00';
    context.fillRect(0, 0, 2000, 3000);
    context.fillStyle = '#00f';
    context.fillRect(2000, 0, 2000, 3000);
    const bytes = atob(canvas.toDataURL('image/jpeg', 0.5).split(',')[1]!);
    // The phone was held upright: shown a quarter turn to the right.
    const exif = '\xff\xe1\0\x22Exif\0\0MM\0*\0\0\0\x08\0\x01\x01\x12\0\x03\0\0\0\x01\0\x06\0\0\0\0\0\0';
    // atob gives one character per byte, so slice cuts at byte positions. The block goes right
    // behind the two bytes that open a JPEG file.
    return btoa(bytes.slice(0, 2) + exif + bytes.slice(2));
  });
  const choose = async (name: string, buffer: Buffer) => {
    // The wait and the click start together, as the chooser may open before the click has
    // returned.
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), tocar('Alterar Foto')]);
    await chooser.setFiles({ name, mimeType: 'image/jpeg', buffer });
  };
  // The name and type claim a JPEG but the bytes do not, so decoding has to fail. The same button
  // must then still accept a proper file.
  await choose('texto.jpg', Buffer.from('no picture'));
  await page.getByText('A imagem não pôde ser aberta').waitFor();
  await choose('foto.jpg', Buffer.from(base64, 'base64'));
  await tocar('Salvar');
  await page.locator('page-foto').waitFor({ state: 'detached' });
  assert.deepEqual(await guardada(beatriz().foto), {
    type: 'image/jpeg',
    width: 2400,
    height: 2400,
    cores: 'r r b b',
  });
  await page.locator(`page-modal-pessoa img[src$="${beatriz().foto}"]`).waitFor();
});

test('a photo taken the moment the button is free is not black', async () => {
  await it.page.addInitScript(() => {
    // Sooner than any timer: as the button is drawn free.
    addEventListener(
      'loadeddata',
      function look() {
        // Posts itself again until the button exists and is enabled, then presses it once and
        // stops. The listener is a capturing one because loadeddata does not bubble up to the
        // window.
        const botao = document.querySelector<HTMLIonButtonElement>('page-foto ion-button.btn-zanthe');
        if (botao && !botao.disabled) botao.click();
        else void scheduler.postTask(look);
      },
      true,
    );
  });
  await it.open('FotoPage', { pessoa: { id: beatriz().id } });
  // The photo was already taken by the script in the page, so just saving is left to do.
  await tocar('Salvar');
  await it.page.locator('page-foto').waitFor({ state: 'detached' });
  assert.equal((await guardada(beatriz().foto)).cores, 'r g b rgb');
});

test('the photo of a person still to be saved belongs to nobody yet', async () => {
  const fotos = () => it.platform.dados.pessoas.map(({ foto }) => foto);
  const antes = fotos();
  await it.open('FotoPage', { pessoa: '' });
  let foto = '';
  // Lets the upload through and keeps a copy of the reply, the name of the stored picture. No
  // person carries that name, so it cannot be read from the data as in the other tests.
  await it.page.route(/upload-foto-pessoa-sem-id/, async (route) => {
    const response = await route.fetch();
    foto = await response.json();
    await route.fulfill({ response });
  });
  await tocar('Tirar Foto');
  await tocar('Salvar');
  await it.page.locator('page-foto').waitFor({ state: 'detached' });
  assert.equal((await guardada(foto)).cores, 'r g b rgb');
  assert.deepEqual(fotos(), antes);
});

test('in a phone build the picture can come from the library', async () => {
  await buildWith(it.page, { IS_PWA: false });
  await it.open('PessoaFotoPage', { pessoa: { id: beatriz().id } });
  const picture = await it.page.request.get('/icones/login.png');
  const [chooser] = await Promise.all([it.page.waitForEvent('filechooser'), tocar('Galeria')]);
  await chooser.setFiles({ name: 'foto.png', mimeType: 'image/png', buffer: await picture.body() });
  await tocar('Salvar');
  await it.page.locator('page-pessoa-foto').waitFor({ state: 'detached' });
  const { type, width, height } = await guardada(beatriz().foto);
  // A PNG goes in and a JPEG comes out, square and at most 300 pixels wide.
  assert.equal(type, 'image/jpeg');
  assert.equal(width, height);
  assert.ok(width <= 300);
});

test('the camera is off once the page is left, even when it was allowed only then', async () => {
  // Wraps getUserMedia to keep each stream it gives out, so that states can tell later whether the
  // tracks were stopped. After late, a request hangs until allow is called, like a permission
  // question that nobody has answered yet.
  await it.page.addInitScript(() => {
    const { mediaDevices } = navigator;
    // Bound to its object, since the browser refuses the method when it is called without it.
    const ask = mediaDevices.getUserMedia.bind(mediaDevices);
    const open: MediaStream[] = [];
    let wait: Promise<unknown> | undefined;
    mediaDevices.getUserMedia = async (wanted) => {
      await wait;
      const stream = await ask(wanted);
      open.push(stream);
      return stream;
    };
    Object.assign(window, {
      // The function given to a Promise runs at once, so allow is already on the window when late
      // returns.
      late: () => (wait = new Promise((allow) => Object.assign(window, { allow }))),
      states: () => open.flatMap((stream) => stream.getTracks().map(({ readyState }) => readyState)).join(),
    });
  });
  await it.open('PessoaFotoPage', {});
  await tocar('Camera');
  await it.page.locator('ion-button:not([disabled])', { hasText: 'Tirar Foto' }).waitFor();
  assert.equal(await it.page.evaluate('states()'), 'live');
  const leave = () => it.page.locator('page-foto').getByRole('button', { name: 'Voltar' }).click();
  await leave();
  await it.page.waitForFunction('states() === "ended"');
  // void drops the pending promise that late returns; evaluate would otherwise wait for it, and
  // allow would never be reached.
  await it.page.evaluate('void late()');
  await tocar('Camera');
  await leave();
  await it.page.locator('page-foto').waitFor({ state: 'detached' });
  await it.page.evaluate('allow()');
  // The second stream opens when its page has already gone, and must be stopped all the same: one
  // "ended" for each visit.
  await it.page.waitForFunction('states() === "ended,ended"');
});

for (const [error, message] of [
  ['NotAllowedError', 'Permita o uso da câmera para tirar a foto.'],
  ['NotFoundError', 'Nenhuma câmera foi encontrada neste aparelho.'],
] as const) {
  test(`no photo can be taken without a camera, and the reason is told: ${error}`, async () => {
    // The rejection carries just the error's name, so the message on screen has to be chosen by
    // that. It is passed in because the script runs in the browser.
    await it.page.addInitScript((name) => {
      navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', name));
    }, error);
    await it.open('FotoPage', {});
    await it.page.getByText(message).waitFor();
    await it.page.locator('ion-button[disabled]', { hasText: 'Tirar Foto' }).waitFor();
  });
}

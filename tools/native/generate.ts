import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { CapacitorConfig } from '@capacitor/cli';
import { MobileProject } from '@trapezedev/project';
import { records, root } from '../institution.ts';
import { fitAndroid } from './android.ts';
import { edit } from './edit.ts';
import { fitIos } from './ios.ts';
import type { NativeSettings } from './settings.ts';

/**
 * Makes both projects around the web build in `web`, which it only reads. `target` is made anew, since a sync applies
 * no changed id or name; it lies within this project, whose node_modules holds the plugins' sources.
 */
export async function generate(settings: NativeSettings, web: string, target: string) {
  rmSync(target, { recursive: true, force: true });
  mkdirSync(target, { recursive: true });
  try {
    // Android counts a compressed copy as a duplicate, and nothing on a phone would serve it.
    cpSync(web, join(target, 'www'), { recursive: true, filter: (file) => !file.endsWith('.br') });
    configure(settings, target);
    for (const platform of ['android', 'ios'] as const) {
      writeRecords(settings, platform, join(target, 'www'));
      tool(target, '@capacitor/cli/bin/capacitor', 'add', platform);
    }
    drawIcons(settings, target);

    // The library would print every file that it reads.
    process.env['VERBOSE'] = 'false';
    const project = new MobileProject(target, { android: { path: 'android' }, ios: { path: 'ios/App' } });
    await project.load();
    fitAndroid(settings, project.android!, join(target, 'android'));
    await fitIos(settings, project.ios!, join(target, 'ios/App/App'));
    await project.commit();
  } catch (error) {
    // Half a project would open and build like a whole one.
    rmSync(target, { recursive: true, force: true });
    throw error;
  }
}

/** The same application as the web build's: only the host page's records differ. */
function writeRecords(settings: NativeSettings, platform: 'android' | 'ios', www: string) {
  const keys = !settings.facebook[platform] && { FACEBOOK_APP_ID: undefined, FACEBOOK_CLIENT_TOKEN: undefined };
  const servicos = { ...settings.servicos, ...keys };
  for (const [name, record] of Object.entries(records({ ...settings, servicos }))) {
    const definition = `var ${name} = ${record};`;
    edit(join(www, 'index.html'), [new RegExp(`var ${name} = .*;`), definition.replaceAll('$', '$$$$')]);
  }
}

function configure({ id, nome, cores, facebook }: NativeSettings, target: string) {
  // The plugins are found among these. The social login's brings the network's kit along.
  const { dependencies } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
  const plugins = (social: boolean) =>
    Object.keys(dependencies).filter((name) => social || name !== '@capgo/capacitor-social-login');
  const config: CapacitorConfig = {
    appId: id,
    appName: nome,
    webDir: 'www',
    backgroundColor: cores.fundo,
    android: { includePlugins: plugins(facebook.android) },
    ios: { includePlugins: plugins(facebook.ios) },
    plugins: {
      // Shown also while the application is on screen.
      PushNotifications: { presentationOptions: ['badge', 'sound', 'banner', 'list'] },
      // The application takes it away when it has started.
      SplashScreen: { launchAutoHide: false, backgroundColor: cores.fundo, androidScaleType: 'CENTER_CROP' },
      // Light icons. iOS goes back to this style whenever the camera or the browser has closed.
      StatusBar: { style: 'DARK' },
      SocialLogin: { providers: { facebook: true, google: false, apple: false, twitter: false } },
    },
  };
  writeFileSync(join(target, 'package.json'), JSON.stringify({ name: id, private: true, dependencies }, null, 2));
  writeFileSync(join(target, 'capacitor.config.json'), JSON.stringify(config, null, 2));
}

function drawIcons({ files, cores }: NativeSettings, target: string) {
  cpSync(files.logo, join(target, 'assets/logo.png'));
  const colours = ['icon', 'splash'].flatMap((what) => [`--${what}BackgroundColor`, `--${what}BackgroundColorDark`]);
  const options = ['--android', '--ios', ...colours.flatMap((option) => [option, cores.fundo])];
  tool(target, '@capacitor/assets/bin/capacitor-assets', 'generate', ...options);
}

/** Runs a program that the project installed; its many words show only when it fails. */
function tool(cwd: string, script: string, ...args: string[]) {
  const { status, stdout, stderr } = spawnSync(process.execPath, [join(root, 'node_modules', script), ...args], {
    cwd,
    encoding: 'utf8',
  });
  if (status !== 0) throw new Error(`${script} ${args.join(' ')} failed:\n${stdout}${stderr}`);
}

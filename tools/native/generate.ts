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
    copyApplication(settings, web, join(target, 'www'));
    addPlatforms(settings, target);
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
function copyApplication(settings: NativeSettings, web: string, www: string) {
  // Android counts a compressed copy as a duplicate, and nothing on a phone would serve it.
  cpSync(web, www, { recursive: true, filter: (file) => !file.endsWith('.br') });
  for (const [name, record] of Object.entries(records(settings))) {
    const definition = `var ${name} = ${record};`;
    edit(join(www, 'index.html'), [new RegExp(`var ${name} = .*;`), definition.replaceAll('$', '$$$$')]);
  }
}

function addPlatforms({ id, nome, cores }: NativeSettings, target: string) {
  const config: CapacitorConfig = {
    appId: id,
    appName: nome,
    webDir: 'www',
    backgroundColor: cores.fundo,
    plugins: {
      // Shown also while the application is on screen.
      PushNotifications: { presentationOptions: ['badge', 'sound', 'banner', 'list'] },
      // The application takes it away when it has started.
      SplashScreen: { launchAutoHide: false, backgroundColor: cores.fundo, androidScaleType: 'CENTER_CROP' },
      SocialLogin: { providers: { facebook: true, google: false, apple: false, twitter: false } },
    },
  };
  // The plugins are found among these.
  const { dependencies } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
  writeFileSync(join(target, 'package.json'), JSON.stringify({ name: id, private: true, dependencies }, null, 2));
  writeFileSync(join(target, 'capacitor.config.json'), JSON.stringify(config, null, 2));
  for (const platform of ['android', 'ios']) tool(target, '@capacitor/cli/bin/capacitor', 'add', platform);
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

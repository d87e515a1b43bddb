// Makes the Android and iOS projects of the institution that INSTITUTION names, in native/<name>/.
import { join, relative } from 'node:path';
import { build } from './build.ts';
import { institutionName, readInstitution, root } from './institution.ts';
import { generate } from './native/generate.ts';
import { nativeSettings, SettingsError } from './native/settings.ts';

try {
  const { institution, folder } = await readInstitution({ native: true });
  const settings = nativeSettings(institution, folder);
  const target = join(root, 'native', institutionName);
  await build();
  await generate(settings, join(root, 'dist'), target);
  console.log(`
Android Studio opens ${relative(root, join(target, 'android'))}
Xcode opens ${relative(root, join(target, 'ios/App/App.xcodeproj'))}`);
} catch (error) {
  if (!(error instanceof SettingsError)) throw error;
  console.error(error.message);
  process.exit(1);
}

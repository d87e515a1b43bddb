// The Android and iOS projects, generated around the web build. Nothing here compiles them.
import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { existsSync, globSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { before, describe, test } from 'node:test';
import { runInNewContext } from 'node:vm';
import demo from '../../institutions/demo/institution.ts';
import { root, type Institution } from '../../tools/institution.ts';
import { generate } from '../../tools/native/generate.ts';
import { nativeSettings } from '../../tools/native/settings.ts';

/**
 * Turns the demonstration's settings, with some of them changed, into Android and iOS projects and
 * compares the written files as text. nativeSettings() checks the settings and the institution's
 * folder and throws on faults; what it returns goes to generate() together with dist, so the web
 * build must exist beforehand. The first group generates once and its tests only read the result.
 * The second generates anew for each case into a folder of its own, and the third deals with
 * settings and folders that are refused.
 */
const folder = join(root, 'institutions/demo');

/**
 * Relative to the folder that generate() writes to, as are the other project paths here.
 */
const main = 'android/app/src/main';
const app = 'ios/App/App';

describe('the native projects', () => {
  const target = join(root, '.output/native');
  // Unlike the web build's in all that a native build sets.
  const institution: Institution = {
    ...demo,
    nome: "Olho d'Água & Vida",
    build: '2040',
    constants: { ...demo.constants, LINGUAGEM: 'es', TOKEN_ANONIMO: 'a$&b</script>' },
    hosts: { ...demo.hosts, portal: 'https://portal.test' },
    servicos: { ...demo.servicos, VERSAO: '8.1.2', FACEBOOK_APP_ID: '123', FACEBOOK_CLIENT_TOKEN: 'cliente' },
  };

  const read = (file: string) => readFileSync(join(target, file), 'utf8');
  /** Whatever the spaces and line breaks. */
  function holds(file: string, ...passages: string[]) {
    // All white space goes from both sides, so a passage may run over several lines of the file.
    // Passages given as one string must still follow each other directly, which is how the order
    // of statements is checked.
    const dense = (text: string) => text.replace(/\s/g, '');
    const lacking = passages.filter((passage) => !dense(read(file)).includes(dense(passage)));
    assert.deepEqual(lacking, [], `${file} lacks ${lacking.join(', ')}`);
  }

  before(async () => {
    // Leaves a file as if from an earlier run. The first test expects it gone, so old files cannot
    // linger in a new project.
    mkdirSync(join(target, 'android'), { recursive: true });
    writeFileSync(join(target, 'android/earlier'), '');
    await generate(nativeSettings(institution, folder), join(root, 'dist'), target);
  });

  test('are made anew, and leave the web build as it is', () => {
    assert.ok(!existsSync(join(target, 'android/earlier')));
    assert.match(readFileSync(join(root, 'dist/index.html'), 'utf8'), /"IS_PWA":true/);
  });

  // The same checks for both projects, each with the folder that holds its public/ and
  // capacitor.config.json.
  for (const [name, bundle] of Object.entries({ Android: `${main}/assets`, iOS: app })) {
    test(`${name} holds the whole application as a native build, with absolute hosts`, () => {
      // Takes the inline script up to the first closing tag. TOKEN_ANONIMO contains such a tag, so
      // the script is whole only if the value was escaped. Its $& would be changed if it were used
      // as a replacement pattern.
      const script = /<script>([^<]*var instituicaoConstants[^]*?)<\/script>/.exec(read(`${bundle}/public/index.html`));
      // The object serves as the script's global scope, so its var declarations can be read from
      // it afterwards. An address built from the page's origin would contain localhost, which is
      // looked for below.
      const page: Record<string, Record<string, unknown>> = { window: {}, location: { origin: 'https://localhost' } };
      runInNewContext(script![1]!, page);
      // The spread makes a plain object of this realm. One made in the other context has another
      // prototype, and the strict comparison would fail on that alone.
      assert.deepEqual({ ...page['instituicaoConstants'] }, { ...institution.constants, IS_PWA: false });
      assert.equal(page['ApiConfig']!['API_URL'], 'https://portal.test/api/v4');
      // This address is put behind nativo.site, since a packaged application has no web origin of
      // its own to complete a path.
      assert.equal(page['ApiConfig']!['IMG_URL'], `${demo.nativo.site}/legado/public/img`);
      assert.doesNotMatch(JSON.stringify([page['ApiConfig'], page['servicosExternos']]), /localhost/);

      // Lists only names that contain a dot, and skips those at the top that begin with cordova,
      // so that they do not count as a difference from the web build.
      const files = (cwd: string) => globSync('**/*.*', { cwd }).filter((file) => !file.startsWith('cordova'));
      // The Brotli copies of the web build are not expected in the application.
      const web = files(join(root, 'dist')).filter((file) => !file.endsWith('.br'));
      assert.deepEqual(files(join(target, bundle, 'public')).sort(), web.sort());

      const { plugins } = JSON.parse(read(`${bundle}/capacitor.config.json`));
      assert.deepEqual(plugins.PushNotifications.presentationOptions, ['badge', 'sound', 'banner', 'list']);
      assert.equal(plugins.StatusBar.style, 'DARK');
      assert.deepEqual(plugins.SocialLogin.providers, { facebook: true, google: false, apple: false, twitter: false });
    });

    test(`${name} carries the notice of every package that the application is made of`, () => {
      const { dependencies } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
      const notices = read(`${bundle}/public/3rdpartylicenses.txt`);
      // A package is covered by its entry in the collected notices or by a licence file of its
      // own. The line break after the name keeps it from matching a longer name that begins the
      // same way.
      const without = Object.keys(dependencies).filter(
        (each) =>
          !notices.includes(`Package: ${each}\n`) &&
          !globSync(join(target, bundle, 'public/assets/licenses', each, 'LICENSE*')).length,
      );
      // Nothing of these two is in a build.
      assert.deepEqual(without, ['@angular/compiler', '@angular/router']);
    });
  }

  test('both link every plugin that the application imports', () => {
    const sources = globSync('src/app/**/*.ts', { cwd: root }).map((file) => readFileSync(join(root, file), 'utf8'));
    const plugins = new Set(sources.join().match(/(?<=')@(capacitor\/(?!core)|\w+\/capacitor-)[\w-]+/g));
    // Guards the pattern: if it found nothing, holds() would have no passage to look for and the
    // test would pass empty.
    assert.ok(plugins.has('@capgo/capacitor-social-login'));
    holds('android/capacitor.settings.gradle', ...[...plugins].map((name) => `node_modules/${name}/android`));
    // The closing quote makes sure that the whole package name stands there, not the beginning of
    // another.
    holds('ios/App/CapApp-SPM/Package.swift', ...[...plugins].map((name) => `node_modules/${name}"`));
  });

  test('Android has its identity, permissions and notifications', () => {
    // The version code comes from build and the version name from servicos.VERSAO.
    holds('android/app/build.gradle', `applicationId "${demo.nativo.id}"`, 'versionCode 2040', 'versionName "8.1.2"');
    holds('android/variables.gradle', 'minSdkVersion = 26');
    holds('android/app/google-services.json', demo.nativo.id);
    // Two escapes meet here: Android's string resources need a backslash before an apostrophe, and
    // XML needs the ampersand as an entity.
    holds(`${main}/res/values/strings.xml`, `"app_name">Olho d\\'Água &amp; Vida<`);
    holds(`${main}/res/values/institution.xml`, '"notification">#D3D3D3<', '"facebook_app_id">123<');
    holds(
      `${main}/AndroidManifest.xml`,
      ...['CAMERA', 'ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION'].map((name) => `"android.permission.${name}"`),
      'default_notification_icon" android:resource="@drawable/notification"',
      'default_notification_color" android:resource="@color/notification"',
    );
    for (const picture of ['drawable-xxxhdpi/notification.png', 'mipmap-xxxhdpi/ic_launcher_background.png']) {
      assert.ok(existsSync(join(target, main, 'res', picture)), picture);
    }
  });

  test('Android keeps the session out of backups, and asks for no advertising id', () => {
    // The manifests of libraries are merged into this one. The replace mark lets the application's
    // value win over theirs, and it works only with the tools namespace declared.
    holds(
      `${main}/AndroidManifest.xml`,
      'xmlns:tools="http://schemas.android.com/tools"',
      'android:allowBackup="false"',
      'tools:replace="android:allowBackup"',
    );
    // Removing is more than leaving out: a permission that a library's manifest declares would
    // come in with the merge. The pattern keeps both parts within one tag.
    assert.match(
      read(`${main}/AndroidManifest.xml`),
      /<uses-permission[^>]+permission\.AD_ID"[^>]+tools:node="remove"/,
    );
  });

  test("iOS passes on only the main frame's messages, by what the bridge's sources offer", () => {
    // The order in the third passage matters. cleanUp() removes the handler named bridge first,
    // because WebKit raises an exception when a second one is added under the same name.
    holds(
      `${app}/SceneDelegate.swift`,
      'import WebKit',
      'rootViewController = MainFrameViewController()',
      'handler.cleanUp() handler.contentController.add(MainFrameMessages(handler), name: "bridge")',
      'guard message.frameInfo.isMainFrame else { return } handler.userContentController(',
    );
    // Climbs from the generated folder to the repository's node_modules. The Swift code leans on
    // members of these sources, and as it is not compiled here, a renamed member would otherwise
    // go unnoticed by these tests.
    const source = (name: string) => `../../node_modules/@capacitor/ios/Capacitor/Capacitor/${name}.swift`;
    holds(source('CAPBridgeViewController'), 'open func capacitorDidLoad()', 'public final var bridge');
    holds(source('CapacitorBridge'), 'open class CapacitorBridge', 'public private(set) var webViewDelegationHandler');
    // The name must be bridge on both sides, or cleanUp() would remove a different handler from
    // the one that is replaced.
    holds(
      source('WebViewDelegationHandler'),
      'handlerName = "bridge"',
      'open fileprivate(set) var contentController',
      'open func cleanUp() { contentController.removeScriptMessageHandler(forName: handlerName) }',
      'open func userContentController(_ userContentController: WKUserContentController, didReceive message',
    );
  });

  test('iOS hands on the tap that started the application, by what the sources offer', () => {
    // Passed as one string, so the order is fixed: the window is made visible, then the tap is
    // handed to the plugin, then the scene goes on to the proxy. The optional chain does nothing
    // if no handler is set by then.
    holds(
      `${app}/SceneDelegate.swift`,
      'import UserNotifications',
      `window?.makeKeyAndVisible()
      if let response = connectionOptions.notificationResponse {
        let controller = window?.rootViewController as? CAPBridgeViewController
        controller?.bridge?.notificationRouter.pushNotificationHandler?.didReceive(response: response)
      }
      SceneDelegateProxy.shared.scene(scene, willConnectTo: session, options: connectionOptions)`,
    );
    const source = (name: string) => `../../node_modules/@capacitor/${name}.swift`;
    holds(source('ios/Capacitor/Capacitor/CAPBridgeProtocol'), 'var notificationRouter: NotificationRouter { get }');
    holds(
      source('ios/Capacitor/Capacitor/NotificationRouter'),
      'public weak var pushNotificationHandler: NotificationHandlerProtocol?',
    );
    const plugin = 'push-notifications/ios/Sources/PushNotificationsPlugin';
    // The plugin puts its own handler into the router, and through that property the scene
    // delegate reaches it.
    holds(source(`${plugin}/PushNotificationsPlugin`), 'notificationRouter.pushNotificationHandler = self.');
    // The event is kept until it is consumed, so a tap that arrives before the web code listens is
    // not lost.
    holds(
      source(`${plugin}/PushNotificationsHandler`),
      'public func didReceive(response: UNNotificationResponse)',
      '"pushNotificationActionPerformed", data: data, retainUntilConsumed: true',
    );
  });

  test('iOS compiles its code and copies its privacy manifest', () => {
    const project = read('ios/App/App.xcodeproj/project.pbxproj');
    const phase = (name: string) => {
      // Runs from the phase's heading to the first list of files after it and takes what stands
      // between the parentheses.
      const [, files] = new RegExp(`isa = PBX${name}BuildPhase;[^]*?files = \\(([^)]*)`).exec(project)!;
      // An entry's comment reads like "AppDelegate.swift in Sources", and the part before " in "
      // is kept.
      return files!.match(/[\w.]+(?= in )/g)!;
    };
    // The sources are compared as a full list, so an added or lost Swift file shows. The resources
    // need only contain the manifest.
    assert.deepEqual(phase('Sources'), ['AppDelegate.swift', 'SceneDelegate.swift']);
    assert.ok(phase('Resources').includes('PrivacyInfo.xcprivacy'));
  });

  test('iOS has its identity, texts, push, social login and privacy manifest', () => {
    holds(
      'ios/App/App.xcodeproj/project.pbxproj',
      `PRODUCT_BUNDLE_IDENTIFIER = ${demo.nativo.id};`,
      'MARKETING_VERSION = 8.1.2;',
      'CURRENT_PROJECT_VERSION = 2040;',
      'IPHONEOS_DEPLOYMENT_TARGET = 17.0;',
      'CODE_SIGN_ENTITLEMENTS = App/App.entitlements;',
    );
    // LINGUAGEM is es, hence the Spanish text for the camera. The app id 123 becomes the URL
    // scheme fb123, and the apostrophe needs no backslash here as it does on Android.
    holds(
      `${app}/Info.plist`,
      "CFBundleDisplayName</key><string>Olho d'Água &amp; Vida<",
      'NSCameraUsageDescription</key><string>La cámara',
      ...['PhotoLibrary', 'LocationWhenInUse', 'Calendars', 'UserTracking'].map((key) => `NS${key}UsageDescription`),
      'CFBundleURLSchemes</key><array><string>fb123<',
      'FacebookClientToken</key><string>cliente<',
    );
    holds(`${app}/App.entitlements`, 'aps-environment');
    holds(`${app}/PrivacyInfo.xcprivacy`, 'NSPrivacyAccessedAPICategoryUserDefaults');
    holds(`${app}/AppDelegate.swift`, '.capacitorDidRegisterForRemote', '.capacitorDidFailToRegisterForRemote');
    holds(`${app}/SceneDelegate.swift`, 'import FBSDKCoreKit', 'open: context.url');
    holds(`${app}/Assets.xcassets/Splash.imageset/Contents.json`, 'universal~anyany.png');

    // The store refuses an icon with transparency: a PNG's colour type 2 has none.
    const icon = readFileSync(join(target, app, 'Assets.xcassets/AppIcon.appiconset/AppIcon-512@2x.png'));
    // A PNG has 8 bytes of signature, then 4 of length and 4 of type, so the width begins at byte
    // 16. Height and bit depth follow, which puts the colour type at byte 25.
    assert.deepEqual([icon.readUInt32BE(16), icon[25]], [1024, 2]);
  });
});

describe('without the social login', () => {
  // Both ways of having no key are mixed, undefined and empty, and they must have the same effect.
  const noKeys = { FACEBOOK_APP_ID: undefined, FACEBOOK_CLIENT_TOKEN: '', FACEBOOK_GRAPH_URL: undefined };
  // There is no g flag, because a global pattern remembers where it stopped and test() could then
  // miss a match in the next file.
  const kit = /facebook|FBSDK|fbauth|social-?login|UserTracking/i;
  /** Where each project would show it: the kit, its settings, and the key that brings the buttons. */
  const traces = {
    android: [
      ['android/capacitor.settings.gradle', kit],
      ['android/app/capacitor.build.gradle', kit],
      [`${main}/AndroidManifest.xml`, kit],
      [`${main}/res/values/institution.xml`, kit],
      [`${main}/assets/capacitor.plugins.json`, kit],
      [`${main}/assets/public/index.html`, /FACEBOOK_APP_ID/],
    ],
    ios: [
      ['ios/App/CapApp-SPM/Package.swift', kit],
      [`${app}/Info.plist`, kit],
      [`${app}/AppDelegate.swift`, kit],
      [`${app}/SceneDelegate.swift`, kit],
      [`${app}/capacitor.config.json`, /SocialLoginPlugin/],
      [`${app}/public/index.html`, /FACEBOOK_APP_ID/],
    ],
  } as const;
  // The last value says whether Android keeps the login. iOS is expected without it in both cases,
  // the second time with the keys still set.
  const cases: [string, Partial<Institution>, boolean][] = [
    ['neither project has it when there are no keys', { servicos: { ...demo.servicos, ...noKeys } }, false],
    ['iOS alone can do without it', { nativo: { ...demo.nativo, iosSemFacebook: true } }, true],
  ];
  for (const [name, change, onAndroid] of cases) {
    test(name, async () => {
      const target = join(root, '.output/native-sem-facebook');
      await generate(nativeSettings({ ...demo, ...change }, folder), join(root, 'dist'), target);
      const read = (file: string) => readFileSync(join(target, file), 'utf8');
      // Every trace has to agree with the flag, so a login that is only partly removed, or only
      // partly present, fails with the file's name.
      for (const [file, trace] of traces.android) assert.equal(trace.test(read(file)), onAndroid, file);
      for (const [file, trace] of traces.ios) assert.doesNotMatch(read(file), trace, file);
      // What must outlive the removal: the check of the main frame, the registration for push, and
      // the other plugins.
      assert.match(read(`${app}/SceneDelegate.swift`), /isMainFrame/);
      assert.match(read(`${app}/AppDelegate.swift`), /capacitorDidRegisterForRemote/);
      assert.match(read('ios/App/CapApp-SPM/Package.swift'), /app-launcher/);
    });
  }
});

describe('settings that a native build cannot use are named', () => {
  // Each change replaces a whole group of settings. The first pattern spans several lines, since
  // one error lists all faults together: without nativo there is no site to complete the paths, so
  // the hosts and services are named too.
  const cases: [Partial<Institution>, RegExp][] = [
    [{ nativo: undefined }, /nativo\.id is missing[^]*hosts\.portal must be an https[^]*servicos\.MAPA_URL/],
    [{ nativo: { ...demo.nativo, id: 'org.vida-nova' } }, /nativo\.id must be/],
    [{ nativo: { ...demo.nativo, id: 'org.outra' } }, /google-services\.json has no application org\.outra/],
    [{ constants: { ...demo.constants, ZANTHE_FIREBASE: '1' } }, /google-services\.json is not of the sender 1/],
    [{ hosts: { ...demo.hosts, legado: 'http://legado.test' } }, /hosts\.legado must be an https/],
    [{ build: '7.3' }, /build must be a number/],
    [{ servicos: { ...demo.servicos, FACEBOOK_CLIENT_TOKEN: undefined } }, /FACEBOOK_CLIENT_TOKEN is missing/],
    [{ nativo: { ...demo.nativo, iosSemFacebook: 'false' as never } }, /iosSemFacebook must be a boolean/],
    [{ constants: { ...demo.constants, LINGUAGEM: 'fr' as never } }, /LINGUAGEM must be pt/],
    [{ hosts: { ...demo.hosts, portal: 443 as never } }, /hosts\.portal must be in quotes/],
    [{ nativo: { ...demo.nativo, site: 'https://site.test/' } }, /nativo\.site must be/],
  ];
  for (const [change, message] of cases) {
    // The pattern's text serves as the title, which tells the cases apart without a name for each.
    test(message.source, () => assert.throws(() => nativeSettings({ ...demo, ...change }, folder), message));
  }

  test('each one that is left out altogether', () => {
    // Builds a new object, so the demonstration shared by all tests stays as it is.
    const without = (record: object, key: string) =>
      Object.fromEntries(Object.entries(record).filter(([k]) => k !== key));
    // The fault may name a key within the group: leaving out nativo is reported as nativo.id. The
    // \S* lets that through while the name must still follow the dash.
    const lacks = (change: object, name: string) =>
      assert.throws(() => nativeSettings(change as Institution, folder), new RegExp(`- ${name}\\S* is missing`));
    for (const [group, record] of Object.entries(demo)) {
      lacks(without(demo, group), group);
      // A plain setting has no keys to leave out. For a group, each key is then removed in turn
      // while the others stay.
      if (typeof record === 'string') continue;
      // The first is set by a native build, and the second is needed only beside paths.
      for (const key of Object.keys(record).filter((key) => key !== 'IS_PWA' && key !== 'site')) {
        lacks({ ...demo, [group]: without(record, key) }, `${group}.${key}`);
      }
    }
  });

  test('a name that the native tools would read as more than text', () => {
    // In turn: a replacement pattern, a build variable of Xcode, a reference to an Android
    // resource, a backslash that would escape what follows, a line break, and the end mark of a
    // CDATA section.
    for (const nome of ['Vida $& Luz', '$(PRODUCT_NAME)', '@string/outro', 'Vida\\', 'Vida\nNova', ']]>']) {
      assert.throws(() => nativeSettings({ ...demo, nome }, folder), /nome must be/, nome);
    }
  });

  test('a missing file, and a logo that is too small or without colours', () => {
    const other = join(root, '.output/native-institution');
    mkdirSync(join(other, 'nativo'), { recursive: true });
    // The web logo serves as a picture that is too small for a native one. theme.css and
    // google-services.json are not put into this folder, so all three faults come in one error.
    writeFileSync(join(other, 'nativo/logo.png'), readFileSync(join(folder, 'icones/logo.png')));
    assert.throws(
      () => nativeSettings(demo, other),
      /theme\.css is missing[^]*logo\.png must be .* 1024 px[^]*google-services\.json is missing/,
    );
    const logo = readFileSync(join(folder, 'nativo/logo.png'));
    // Colour types 0 and 4 are greyscale, without and with transparency. Only that byte of the
    // large logo is changed, so its size is no longer the reason; the other files are still
    // missing, and the pattern looks for this fault alone.
    for (const greyscale of [0, 4]) {
      logo[25] = greyscale;
      writeFileSync(join(other, 'nativo/logo.png'), logo);
      assert.throws(() => nativeSettings(demo, other), /logo\.png is a greyscale PNG/);
    }
  });

  test('a name that is no institution, such as one that leads out of native/', () => {
    // Seen from institutions/ this value leads back to the demonstration, which exists. That the
    // folder can be found is therefore not enough; the value itself has to be a plain name.
    const { status, stderr } = spawnSync(process.execPath, [join(root, 'tools/native.ts')], {
      env: { ...process.env, INSTITUTION: '../institutions/demo' },
      encoding: 'utf8',
    });
    assert.equal(status, 1);
    assert.match(stderr, /INSTITUTION must name a folder/);
  });
});

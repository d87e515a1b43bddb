import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { IosProject } from '@trapezedev/project/dist/ios/project.js';
import { edit } from './edit.ts';
import type { NativeSettings } from './settings.ts';

/** The web build is compiled for nothing older, and only since then the calendar's form opens without access. */
const MIN_IOS = '17.0';

/** What iOS shows when it asks for a permission, in the build's language, and the keys under which it looks. */
const reasons = [
  {
    keys: ['Camera'],
    pt: 'A câmera é usada para tirar fotos e ler códigos.',
    en: 'The camera is used to take photos and read codes.',
    es: 'La cámara se usa para tomar fotos y leer códigos.',
    it: 'La fotocamera serve per scattare foto e leggere codici.',
  },
  {
    keys: ['PhotoLibrary', 'PhotoLibraryAdd'],
    pt: 'Suas fotos são usadas para você escolher a imagem que deseja enviar.',
    en: 'Your photos are used so that you can choose the picture you want to send.',
    es: 'Sus fotos se usan para que elija la imagen que desea enviar.',
    it: "Le tue foto servono per scegliere l'immagine da inviare.",
  },
  {
    keys: ['LocationWhenInUse', 'LocationAlwaysAndWhenInUse'],
    pt: 'Sua localização é usada para encontrar grupos e endereços perto de você.',
    en: 'Your location is used to find groups and addresses near you.',
    es: 'Su ubicación se usa para encontrar grupos y direcciones cerca de usted.',
    it: 'La tua posizione serve per trovare gruppi e indirizzi vicino a te.',
  },
  {
    keys: ['Calendars', 'CalendarsWriteOnlyAccess', 'CalendarsFullAccess'],
    pt: 'O calendário é usado para guardar os compromissos que você escolher.',
    en: 'The calendar is used to keep the appointments that you choose.',
    es: 'El calendario se usa para guardar los compromisos que usted elija.',
    it: 'Il calendario serve per salvare gli appuntamenti che scegli.',
  },
];

const trackingReason = {
  pt: 'O Facebook exige esta permissão para que você entre com a sua conta.',
  en: 'Facebook requires this permission for you to sign in with your account.',
  es: 'Facebook exige este permiso para que usted entre con su cuenta.',
  it: 'Facebook richiede questo permesso per accedere con il tuo account.',
};

/** The device store and the icon's badge keep their values in the user defaults. */
const privacyManifest = `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0">
<dict>
  <key>NSPrivacyTracking</key>
  <false/>
  <key>NSPrivacyAccessedAPITypes</key>
  <array>
    <dict>
      <key>NSPrivacyAccessedAPIType</key>
      <string>NSPrivacyAccessedAPICategoryUserDefaults</string>
      <key>NSPrivacyAccessedAPITypeReasons</key>
      <array>
        <string>CA92.1</string>
      </array>
    </dict>
  </array>
</dict>
</plist>
`;

const pushCallbacks = `func application(_ application: UIApplication, didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data) {
        NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: deviceToken)
    }

    func application(_ application: UIApplication, didFailToRegisterForRemoteNotificationsWithError error: Error) {
        NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
    }`;

const socialLoginStart =
  '_ = FBSDKCoreKit.ApplicationDelegate.shared.application(application, didFinishLaunchingWithOptions: launchOptions)';

const socialLoginReturn = `for context in URLContexts {
            _ = FBSDKCoreKit.ApplicationDelegate.shared.application(UIApplication.shared, open: context.url, sourceApplication: context.options.sourceApplication, annotation: context.options.annotation)
        }`;

/** The bridge would obey any frame, sandboxed or not, and so hand it the session. */
const mainFrameBridge = `class MainFrameViewController: CAPBridgeViewController {
    override func capacitorDidLoad() {
        let handler = (bridge as! CapacitorBridge).webViewDelegationHandler
        handler.cleanUp()
        handler.contentController.add(MainFrameMessages(handler), name: "bridge")
    }
}

class MainFrameMessages: NSObject, WKScriptMessageHandler {
    private let handler: WebViewDelegationHandler

    init(_ handler: WebViewDelegationHandler) {
        self.handler = handler
        super.init()
    }

    func userContentController(_ userContentController: WKUserContentController, didReceive message: WKScriptMessage) {
        guard message.frameInfo.isMainFrame else { return }
        handler.userContentController(userContentController, didReceive: message)
    }
}`;

/** A tap that starts the application is told to the scene alone: the bridge listens only once launching has ended. */
const startingTap = `if let response = connectionOptions.notificationResponse {
            let controller = window?.rootViewController as? CAPBridgeViewController
            controller?.bridge?.notificationRouter.pushNotificationHandler?.didReceive(response: response)
        }`;

export async function fitIos(settings: NativeSettings, project: IosProject, folder: string) {
  const { nome, build, constants, servicos, facebook } = settings;
  const language = constants.LINGUAGEM ?? 'pt';
  await project.setVersion('App', null, servicos.VERSAO);
  await project.setBuild('App', null, build);
  project.setBuildProperty('App', null, 'IPHONEOS_DEPLOYMENT_TARGET', MIN_IOS);
  await project.updateInfoPlist('App', null, {
    CFBundleDevelopmentRegion: language === 'pt' ? 'pt-BR' : language,
    ...Object.fromEntries(
      reasons.flatMap((reason) => reason.keys.map((key) => [`NS${key}UsageDescription`, reason[language]])),
    ),
    ...(facebook.ios && {
      NSUserTrackingUsageDescription: trackingReason[language],
      CFBundleURLTypes: [{ CFBundleURLSchemes: [`fb${servicos.FACEBOOK_APP_ID}`] }],
      LSApplicationQueriesSchemes: ['fbapi', 'fbauth', 'fbauth2'],
      FacebookAppID: servicos.FACEBOOK_APP_ID,
      FacebookClientToken: servicos.FACEBOOK_CLIENT_TOKEN,
      FacebookDisplayName: nome,
      FacebookAutoLogAppEventsEnabled: false,
      FacebookAdvertiserIDCollectionEnabled: false,
    }),
  });
  // Xcode makes it "production" when it signs for the store.
  await project.addEntitlements('App', null, { 'aps-environment': 'development' });

  writeFileSync(join(folder, 'PrivacyInfo.xcprivacy'), privacyManifest);
  await project.addFile(join('App', 'PrivacyInfo.xcprivacy'));
  // The library puts it last among the sources to compile, and Xcode would leave it out.
  const xcode = project.getPbxProject()!;
  xcode.pbxResourcesBuildPhaseObj().files.push(xcode.pbxSourcesBuildPhaseObj().files.pop());

  edit(join(folder, 'AppDelegate.swift'), ['func applicationWillResignActive', `${pushCallbacks}\n\n    $&`]);
  edit(
    join(folder, 'SceneDelegate.swift'),
    ['import UIKit', '$&\nimport UserNotifications\nimport WebKit'],
    ['= CAPBridgeViewController()', '= MainFrameViewController()'],
    ['window?.makeKeyAndVisible()', `$&\n\n        ${startingTap}`],
    ['class SceneDelegate', `${mainFrameBridge}\n\n$&`],
  );

  if (!facebook.ios) return;
  edit(
    join(folder, 'AppDelegate.swift'),
    ['import Capacitor', '$&\nimport FBSDKCoreKit'],
    ['// Override point for customization after application launch.', socialLoginStart],
  );
  // An application with scenes gets its addresses here, not in its own delegate.
  edit(
    join(folder, 'SceneDelegate.swift'),
    ['import Capacitor', '$&\nimport FBSDKCoreKit'],
    ['SceneDelegateProxy.shared.scene(scene, openURLContexts', `${socialLoginReturn}\n        $&`],
  );
}

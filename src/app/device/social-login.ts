import { inject, Injectable } from '@angular/core';
import type { SocialLoginPlugin } from '@capgo/capacitor-social-login';
import { Screen } from '../screen/screen';

/** A social network's profile. */
export interface Facebook {
  nome: string;
  email: string;
  id: string;
  foto: string;
  token: string;
}

const permissions = ['public_profile', 'email'];

/** Sign-in with the social network: its profile, or undefined when the person gives up or it fails. */
@Injectable({ providedIn: 'root' })
export class SocialLogin {
  /** A build without the network's keys shows nothing that leads to it. */
  readonly offered = Boolean(servicosExternos.FACEBOOK_APP_ID);
  private readonly screen = inject(Screen);

  /** Call it straight from the tap: browsers open a window only then. */
  async profile(): Promise<Facebook | undefined> {
    try {
      const token = await (instituicaoConstants.IS_PWA ? tokenFromWindow() : this.tokenFromDevice());
      return token ? await readProfile(token) : undefined;
    } catch (error) {
      console.log('Social login failed', error);
      return undefined;
    }
  }

  private async tokenFromDevice() {
    const token = await loginOnDevice();
    if (token) return token;
    // The person did sign in, but iOS kept the token back: silence would look like a dead button.
    await this.screen.alert('Erro', 'A rede social não confirmou o acesso');
    return undefined;
  }
}

async function loginOnDevice() {
  // Only the plugin's native half is used: its script would bring other networks' web logins into every build.
  const { Capacitor, registerPlugin } = await import('@capacitor/core');
  const plugin = registerPlugin<SocialLoginPlugin>('SocialLogin');
  const { FACEBOOK_APP_ID: appId = '', FACEBOOK_CLIENT_TOKEN: clientToken } = servicosExternos;
  await plugin.initialize({ facebook: { appId, clientToken } });
  const ios = Capacitor.getPlatform() === 'ios';
  // On iOS the network gives an access token only with this permission.
  if (ios) await plugin.providerSpecificCall({ call: 'facebook#requestTracking', options: {} });
  const { result } = await plugin.login({ provider: 'facebook', options: { permissions } });
  if (!result.isLimitedLogin) return result.accessToken?.token;
  // Android has no limited login, but the plugin leaves the token out of its answer whenever an identity token came too.
  return ios ? undefined : (await plugin.getAuthorizationCode({ provider: 'facebook' })).accessToken;
}

/** The network's window ends on a page of ours, which hands its answer over to this one. */
async function tokenFromWindow() {
  const { FACEBOOK_URL, FACEBOOK_APP_ID = '' } = servicosExternos;
  const state = crypto.randomUUID();
  const query = new URLSearchParams({
    client_id: FACEBOOK_APP_ID,
    redirect_uri: new URL('assets/social-login.html', document.baseURI).href,
    response_type: 'token',
    scope: permissions.join(','),
    display: 'popup',
    state,
  });
  const dialog = window.open(`${FACEBOOK_URL}/dialog/oauth?${query}`, 'social-login', 'width=480,height=640');
  if (!dialog) return undefined;

  const answer = await new Promise<URLSearchParams | undefined>((done) => {
    const over = (result?: URLSearchParams) => {
      window.removeEventListener('message', receive);
      clearInterval(watch);
      done(result);
    };
    const receive = ({ source, origin, data }: MessageEvent) => {
      if (source === dialog && origin === location.origin) over(new URLSearchParams(String(data)));
    };
    window.addEventListener('message', receive);
    // The window closes as soon as it has answered: the answer may still be on its way.
    const watch = setInterval(() => dialog.closed && setTimeout(over, 1000), 500);
  });
  // An answer to a question that nobody here asked is none.
  return answer?.get('state') === state ? answer.get('access_token') : undefined;
}

async function readProfile(token: string): Promise<Facebook> {
  const { FACEBOOK_GRAPH_URL } = servicosExternos;
  const query = new URLSearchParams({ fields: 'name,email', access_token: token });
  // The address holds the token: no cache may keep it.
  const response = await fetch(`${FACEBOOK_GRAPH_URL}/me?${query}`, {
    cache: 'no-store',
    referrerPolicy: 'no-referrer',
  });
  if (!response.ok) throw new Error(`The social network answered ${response.status}`);
  const { id, name, email } = await response.json();
  return { nome: name, email, id, foto: `${FACEBOOK_GRAPH_URL}/${id}/picture?type=normal`, token };
}

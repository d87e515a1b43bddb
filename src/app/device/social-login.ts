import { Injectable } from '@angular/core';
import type { Facebook } from '../services/user';

/** Sign-in with the social network: its profile, or undefined when the person gives up or it fails. */
@Injectable({ providedIn: 'root' })
export class SocialLogin {
  async profile(): Promise<Facebook | undefined> {
    return undefined;
  }
}

import { Injectable } from '@angular/core';

export interface Coordinates {
  latitude: number;
  longitude: number;
}

@Injectable({ providedIn: 'root' })
export class Position {
  /** Where the phone is; undefined when the person or the phone doesn't tell. */
  async current(): Promise<Coordinates | undefined> {
    try {
      const { coords } = await (instituicaoConstants.IS_PWA ? inBrowser() : onDevice());
      return { latitude: coords.latitude, longitude: coords.longitude };
    } catch (error) {
      console.log(error);
      return undefined;
    }
  }
}

/** Without a limit, a phone that gets no signal would never answer. */
const inBrowser = () =>
  new Promise<GeolocationPosition>((done, failed) =>
    navigator.geolocation.getCurrentPosition(done, failed, { timeout: 30_000 }),
  );

const onDevice = async () => (await import('@capacitor/geolocation')).Geolocation.getCurrentPosition();

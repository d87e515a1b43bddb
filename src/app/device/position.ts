import { Injectable } from '@angular/core';

export interface Coordinates {
  latitude: number;
  longitude: number;
}

/** Where the device is; undefined when it can't tell, or may not. */
@Injectable({ providedIn: 'root' })
export class Position {
  current() {
    return new Promise<Coordinates | undefined>((tell) =>
      navigator.geolocation.getCurrentPosition(
        ({ coords }) => tell(coords),
        () => tell(undefined),
      ),
    );
  }
}

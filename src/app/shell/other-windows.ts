// The windows of the web build share one stored session, and any of them may give it to another person.
import { inject } from '@angular/core';
import { Store } from '../device/store';
import { linkValues } from './first-screen';

/** A window that slept was told nothing, and looks when it is back. */
export function watchOtherWindows() {
  const store = inject(Store);
  for (const event of ['storage', 'pageshow', 'visibilitychange'])
    addEventListener(event, () => leaveIfOvertaken(store));
}

/** A window whose person is no longer the stored one starts again. True: nothing more may go out from it. */
export function leaveIfOvertaken(store: Store) {
  if (!store.overtaken()) return false;
  // The home screen may sign a visitor out, who is giving in the window in front.
  if (document.hidden && store.holdsVisitor()) return true;
  // A giving link that failed here would be tried again, and take the session back.
  if (linkValues(location.href).u) history.replaceState(null, '', location.pathname);
  location.reload();
  return true;
}

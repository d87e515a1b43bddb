// For the saves whose "no" carries no `error`: `.then(refuseEmpty)` makes it a refusal like any other.
import type { Reply } from './service-client';

/** A bare false says no. */
export const refuseFalse = <T>(reply: Reply<T>): Reply<T> => (reply === false ? { error: true } : reply);

/** Only a reply that says something is a yes: null, false, 0 and '' are none. */
export const refuseEmpty = <T>(reply: Reply<T | null>): Reply<T> =>
  reply || reply === undefined ? reply : { error: true };

/** Passes a reply on, and leaves a line in the console when the request was lost. */
export function logLost(line: string) {
  return <T>(reply: T) => {
    if (reply === undefined) console.log(line);
    return reply;
  };
}

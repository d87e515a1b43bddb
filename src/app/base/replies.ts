import type { Reply } from './service-client';

/** For a client's operation to which only a reply that says something is a yes: null, 0 and '' become refusals. */
export const refuseEmpty = <T>(reply: Reply<T | null>): Reply<T> =>
  reply || reply === undefined ? reply : { error: true };

/** Passes a reply on, and leaves a line in the console when the request was lost. */
export function logLost(line: string) {
  return <T>(reply: T) => {
    if (reply === undefined) console.log(line);
    return reply;
  };
}

import { webAddress } from './links';

/** No frame may lead the application itself elsewhere. */
const anyPage = 'allow-scripts allow-forms allow-modals allow-downloads allow-popups allow-presentation';
/** Players need their own storage. With these, a page of our own origin could read the session. */
const foreignPage = `${anyPage} allow-same-origin allow-popups-to-escape-sandbox`;

/** The one way to give a frame its page: in a sandbox. False when the address is no web address. */
export function loadFrame(frame: HTMLIFrameElement, address: string | null | undefined) {
  const web = webAddress(address);
  if (!URL.canParse(web)) return false;
  frame.setAttribute('sandbox', new URL(web).origin === location.origin ? anyPage : foreignPage);
  frame.setAttribute('src', web);
  return true;
}

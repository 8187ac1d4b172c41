import { backHandlers } from './backHandlers';
import { pressBackKey } from './pressBackKey';
import type { BackKey } from './types';

/** Escape and the browser's Back act as the phone's key. */
function followBrowser() {
  // Open modal layers of the toolkit take Escape at the document, before it comes here.
  window.addEventListener('keyup', (event) => {
    if (event.key === 'Escape') pressBackKey();
  });
  // One entry more than needed: Back uses it up and never leaves the page.
  const stay = () => window.history.pushState(null, '');
  stay();
  window.addEventListener('popstate', () => {
    stay();
    pressBackKey();
  });
}

followBrowser();

export const backKey: BackKey = { listen: backHandlers.listen };

import type { announce as announceOnPhones } from './announce';

let region: HTMLElement | undefined;

function createLiveRegion(): HTMLElement {
  const element = document.createElement('div');
  element.ariaLive = 'polite';
  element.style.cssText =
    'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
  document.body.append(element);
  return element;
}

/** A region says what comes after it was made, and keeps nothing for those who read the page to its end. */
export const announce: typeof announceOnPhones = (text) => {
  const spoken = region ?? createLiveRegion();
  region = spoken;
  const write = (words: string) => () => {
    spoken.textContent = words;
  };
  setTimeout(write(text), 100);
  setTimeout(write(''), 2000);
};

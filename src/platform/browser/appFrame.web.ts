import type { AppFrame } from './appFrame.types';

/**
 * Pages are drawn for upright screens, so a wide window shows them as a column in its middle. Small windows and upright
 * tablets, whose browser bars take some of the height, are filled. With `contain`, whatever is fixed to the window keeps
 * to the column too; `position` would not do that, and shift what the toolkit measures.
 */
const column = `
  @media (min-aspect-ratio: 9/10) and (min-width: 500px) {
    body {
      width: max(390px, 100vh * 2 / 3);
      max-width: 100%;
      margin: 0 auto;
      contain: layout paint;
    }
  }
`;

/** People come to see colors: neither a browser that darkens pages nor a contrast theme of the system may change them. */
const trueColors = `
  html {
    color-scheme: only light;
    forced-color-adjust: none;
  }
`;

export const { placeApp, appSize, paintGround }: AppFrame = {
  placeApp() {
    const style = document.createElement('style');
    style.textContent = column + trueColors;
    document.head.append(style);
  },
  appSize: () => document.body.getBoundingClientRect(),
  paintGround(appBackground) {
    document.documentElement.style.background = `color-mix(in srgb, ${appBackground}, grey 30%)`;
  },
};

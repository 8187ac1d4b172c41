/**
 * Builds the paths of the help pages. Each device type has the same five pages below its own
 * folder: pagesOf('vandrel-match').battery is "/content/devices/vandrel-match/battery".
 */
const pagesOf = (deviceType: string) => {
  const at = (page: string) => `/content/devices/${deviceType}/${page}`;
  return {
    gettingStarted: at('getting-started'),
    connection: at('connection'),
    battery: at('battery'),
    about: at('about'),
    videoTutorials: at('video-tutorials'),
  };
};

/** Where the help pages lie at their service. */
export const HelpContentPaths = {
  APP_FAQ: '/content/app-faq',
  TIPS_AND_ADVICE: '/content/tips-and-advice',
  devices: {
    'tolvane-plus': pagesOf('tolvane-plus'),
    'vandrel-match-pro': pagesOf('vandrel-match-pro'),
    'vandrel-match': pagesOf('vandrel-match'),
  },
};

/**
 * Derived from the keys above, so a device added there belongs to the type at once.
 */
export type HelpDeviceType = keyof typeof HelpContentPaths.devices;

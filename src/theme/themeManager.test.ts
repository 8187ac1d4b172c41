/** The app as the edition that its host names, from its first module on. */
function start(edition: string) {
  let theme!: typeof import('./themeManager') & typeof import('./identity');
  jest.isolateModules(() => {
    // The host comes first: `themeManager` reads the edition while it loads. The isolated registry
    // gives each start its own cached name.
    require('@/platform/host').setHost({ edition });
    theme = { ...require('./identity'), ...require('./themeManager') };
  });
  return theme;
}

// 'Pelmont' fails by its capital letter. 'toString' is inherited by plain objects, so only a check
// for own keys refuses it.
it.each(['orvik', 'Pelmont', 'toString'])('does not start as "%s"', (edition) => {
  expect(() => start(edition)).toThrow(`Invalid theme [${edition}] from plist or build.gradle`);
});

it('tells the editions of the maker apart', () => {
  const { themeManager, themeProvider, getThemeIdentity } = start('quilletColor');
  expect(getThemeIdentity()).toMatchObject({ isQuillet: true, isQuilletColor: true, isBrantix: false });
  expect(themeManager.shouldEnableQCFeatures).toBe(false);
  expect(themeProvider.name).toBe('quilletColor');
  // Each call builds a new provider around the same edition record, hence `toBe` on the options.
  expect(themeManager.originalProvider().options).toBe(themeProvider.options);
});

it('names instruments as the edition does, else by their type', () => {
  const { themeManager } = start('quillet');
  // The first name comes from the edition, the second from replacing the underscore, the third
  // from the fixed spelling; an empty type has no name.
  expect(['brantix', 'brantix_3', 'color_zephor_3', ''].map((type) => themeManager.deviceName(type))).toEqual(
    ['Brantix One', 'brantix 3', 'Color Zephor 3', undefined],
  );
});

it.each([
  ['colorZephor', false, false, 'default', 'color-1'],
  ['horvane', false, true, 'default', 'scan-standard'],
  ['norvette', true, false, 'none', 'scan-standard'],
])('answers for %s by its options', (edition, brantix, colorZephorOnly, coordinatingColors, compareMode) => {
  // The hardware answers differ by edition: 'norvette' takes Brantix devices, 'horvane' only Color
  // Zephors, and 'colorZephor' is neither case.
  const { themeManager } = start(edition);
  expect([
    themeManager.supportsBrantixDevices,
    themeManager.supportsColorZephorOnly,
    themeManager.coordinatingColorsTabStyle,
    themeManager.compareButtonModes[0],
  ]).toEqual([brantix, colorZephorOnly, coordinatingColors, compareMode]);
});

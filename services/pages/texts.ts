/**
 * Holds the wording of simple pages, looked up by a path without a leading slash. Where a page
 * also exists as a PDF, two keys share one object, so a change of wording reaches both. The key
 * `match` has to stay in step with `drawMatchCode` in findPicture.ts, whose code leads to
 * `/pages/match`.
 */
interface Text {
  title: string;
  text: string;
}

/**
 * Two pages use it, and its wording only holds if the page lists the values of the request
 * underneath.
 */
const shop = 'A real shop would list its products here. It got the values below from the app.';
/**
 * The line break and the indentation in this literal are part of the string. `wrap` in makePdf.ts
 * splits at any run of whitespace, so they vanish there.
 */
const guarantee = `How long the guarantee for a coated steel lasts depends on its coating and its colour, on the climate zone,
  on the distance to the coast, and on whether it covers a roof or a wall. The years are those that the app shows.`;

/**
 * This makes a promise about where data stays, so it has to change if the server ever sends any
 * elsewhere.
 */
const privacy = {
  title: 'Privacy policy',
  text: `This is a development server. What you enter in the app is kept in a folder of the machine that it
    runs on, and goes nowhere else. Whoever runs it can read and delete all of it.`,
};
const terms = {
  title: 'Terms of use',
  text: `This is a development server. Use it to build and test the app; keep nothing here that you can't lose.`,
};
const about = {
  title: 'About this library',
  text: 'The products of this library are made up for development.',
};

/** Plain pages by their path. Names that end in ".pdf" are documents. */
export const texts: Record<string, Text> = {
  privacy,
  'privacy.pdf': privacy,
  terms,
  'terms.pdf': terms,
  about,
  'about.pdf': about,
  'partner-support': {
    title: 'Support',
    text: 'This is a development server. There is nobody behind it who could help.',
  },
  match: {
    title: 'Match this color',
    text: 'Open the app on your phone, scan the color and see which paints come closest to it.',
  },
  'products-listing': { title: 'Powder coatings', text: shop },
  falcrest: { title: 'Falcrest', text: shop },
  'falcrest/us-en/trenvisor/models': {
    title: 'Trenvisor',
    text: 'Here one would see the color on models of buildings.',
  },
  'color-zephor-2': {
    title: 'Color Zephor 2',
    text: 'A pocket-sized color sensor with a built-in shutter, which calibrates itself.',
  },
  'orvik/migrating-from-the-tamsel-app': {
    title: 'Migrating from the Tamsel app',
    text: 'Install the new app and sign in with the same address: your folders are there.',
  },
  'app-store': {
    title: 'App store',
    text: 'The app below would be reviewed here.',
  },
  'google-play': { title: 'Google Play', text: 'The app would be installed from here.' },
  'videos/watch': { title: 'Video', text: 'The film of the address below would play here.' },
  'mirvo/guarantee.pdf': { title: 'Vostrel Guarantee', text: guarantee },
};

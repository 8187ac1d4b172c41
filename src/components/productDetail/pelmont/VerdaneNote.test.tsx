/*
 * Shows that the note needs both the Pelmont edition and a Verdane collection: a row that lacks
 * either expects no text.
 */
import { render, screen } from '@testing-library/react-native';
import { Product } from '@/color/Product';
import { initTranslations } from '@/i18n/translate';
import { themeManager } from '@/theme/themeManager';
import { VerdaneNote } from './VerdaneNote';

// The note's text comes from the translations, so they are loaded before the first render.
beforeAll(initTranslations);

it.each([
  ['Verdane Classics', true, true],
  ['Vandrel', true, false],
  ['Verdane Classics', false, false],
])('of a color from "%s" in the Pelmont edition (%s): %s', async (collection, isPelmont, isShown) => {
  // Set before rendering, because VerdaneNote reads it then.
  jest.replaceProperty(themeManager, 'isPelmont', isPelmont);
  const attrs = [{ Vendor: 'Pelmont-Oster' }, { Collection: collection }];
  await render(<VerdaneNote product={Product.fromAppDataJSON({ uuid: 'p', attrs, colors: [] })} />);
  expect(screen.queryByText(/^Available in Verdane® Designer Edition™/) !== null).toBe(isShown);
});

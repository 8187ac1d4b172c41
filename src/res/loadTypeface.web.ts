import { Asset } from 'expo-asset';

const typeface = 'PO Tarpline VF';

/** As a rule of the page, so that pictures of it have the typeface too. */
export async function loadTypeface(): Promise<void> {
  const { uri } = Asset.fromModule(require('./fonts/POTarplineVF.ttf'));
  const style = document.createElement('style');
  // With the range of its weights, without which browsers thicken the regular letters instead.
  style.textContent = `@font-face { font-family: "${typeface}"; font-weight: 400 800; src: url(${JSON.stringify(uri)}); }`;
  document.head.append(style);
  await document.fonts.load(`16px "${typeface}"`);
}

import { Asset } from 'expo-asset';

/** With the range of its weights, without which browsers thicken the regular letters instead. */
export async function loadTypeface(): Promise<void> {
  const { uri } = Asset.fromModule(require('./fonts/POTarplineVF.ttf'));
  const face = new FontFace('PO Tarpline VF', `url(${JSON.stringify(uri)})`, { weight: '400 800' });
  document.fonts.add(await face.load());
}

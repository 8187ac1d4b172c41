import { Asset } from 'expo-asset';
import { Image } from 'react-native';
import { Coord, Icons } from './Images';

/** Browsers fetch the pictures of buttons when they first draw them, and the network may be gone by then. */
export function fetchPictures(): void {
  for (const picture of Object.values({ ...Icons, ...Coord })) {
    if (typeof picture !== 'function') Image.prefetch(Asset.fromModule(picture).uri).catch(() => {});
  }
}

import { useState } from 'react';
import { Image, type ImageProps } from 'react-native';
import { useHoldPicture } from './pictureParts';

/** A picture that ships with the app, on a shared picture. */
export function PackagedPicture(props: ImageProps) {
  const [isDrawn, setDrawn] = useState(false);
  useHoldPicture(isDrawn);
  const finish = () => setDrawn(true);
  return <Image {...props} onLoad={finish} onError={finish} />;
}

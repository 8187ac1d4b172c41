/*
 * Takes the picture's address from the navigation parameter imageURI and hands it to
 * ZoomablePicture; without an address the wrapper stays empty.
 */
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { ZoomablePicture } from './ZoomablePicture';

/** One picture as large as the screen. */
export function ImageScreen() {
  const address = useNavigationParam<string>('imageURI');
  return <OuterWrapper withHeaderInset>{address && <ZoomablePicture address={address} />}</OuterWrapper>;
}

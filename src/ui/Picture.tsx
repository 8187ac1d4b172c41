import { useEffect, useEffectEvent, useState } from 'react';
import { Image, type ImageProps } from 'react-native';
import { files } from '@/platform/files';
import { presentAddress } from '@/platform/presentAddress';

interface PictureProps extends Omit<ImageProps, 'source'> {
  /** A file on the phone or a picture on the web. */
  address: string;
}

/** Shows a picture that does not ship with the app; empty until its address is known. */
export function Picture({ address, ...props }: PictureProps) {
  const [shown, setShown] = useState<{ address: string; uri: string }>();
  const onMissing = useEffectEvent(() => props.onLoadEnd?.());
  useEffect(() => {
    let isCurrent = true;
    const viewAddress = files.viewAddress(presentAddress(address));
    viewAddress.then(
      (uri) => isCurrent && setShown({ address, uri }),
      () => isCurrent && onMissing(), // Its place stays empty.
    );
    return () => {
      isCurrent = false;
      viewAddress.then(files.releaseViewAddress, () => {});
    };
  }, [address]);
  return <Image {...props} source={shown?.address === address ? { uri: shown.uri } : undefined} />;
}

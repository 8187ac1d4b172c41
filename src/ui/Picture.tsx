import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Image, type ImageProps, StyleSheet, View } from 'react-native';
import { files } from '@/platform/files';
import { presentAddress } from '@/platform/presentAddress';

export interface PictureProps extends Omit<ImageProps, 'source' | 'onError' | 'children'> {
  /** A file on the phone or a picture on the web. */
  address: string;
  onError?: () => void;
  /** Fill the view around the picture as long as that can't be shown. */
  children?: ReactNode;
}

/** Shows a picture that does not ship with the app. */
export function Picture({ address, children, onLoad, ...props }: PictureProps) {
  const [shown, setShown] = useState<{ address: string; uri: string }>();
  const [loadedAddress, setLoadedAddress] = useState<string>();
  const onMissing = useEffectEvent(() => {
    props.onError?.();
    props.onLoadEnd?.();
  });
  useEffect(() => {
    let isCurrent = true;
    const viewAddress = files.viewAddress(presentAddress(address));
    viewAddress.then(
      (uri) => isCurrent && setShown({ address, uri }),
      () => isCurrent && onMissing(),
    );
    return () => {
      isCurrent = false;
      viewAddress.then(files.releaseViewAddress, () => {});
    };
  }, [address]);
  return (
    <>
      {/* Behind the picture it would shine through a transparent one. */}
      {children && loadedAddress !== address && <View style={StyleSheet.absoluteFill}>{children}</View>}
      <Image
        {...props}
        source={shown?.address === address ? { uri: shown.uri } : undefined}
        onLoad={(event) => {
          setLoadedAddress(address);
          onLoad?.(event);
        }}
      />
    </>
  );
}

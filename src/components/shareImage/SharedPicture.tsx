import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { share } from '@/export/exportFiles';
import { capture } from '@/platform/capture';
import { themeProvider } from '@/theme/themeManager';
import { PicturePartsContext } from './pictureParts';

interface SharedPictureProps {
  /** After this time the picture is taken without what is still missing. */
  longestWaitMs: number;
  /** Nothing more is needed of this view. */
  onShared: () => void;
  onFailure?: () => void;
  children: ReactNode;
}

/** Lays its children out above the screen, and shares them as one picture as soon as all of them are drawn. */
export function SharedPicture({ longestWaitMs, onShared, onFailure, children }: SharedPictureProps) {
  const region = useRef<ViewInstance>(null);
  const isTaken = useRef(false);
  const isRemoved = useRef(false);
  const [isLate, setLate] = useState(false);
  /** Unknown until every part had the chance to be waited for. */
  const [missingParts, setMissingParts] = useState<number>();
  const [hold] = useState(() => () => {
    setMissingParts((count = 0) => count + 1);
    return () => setMissingParts((count = 0) => count - 1);
  });
  useEffect(() => {
    setMissingParts((count = 0) => count);
    const timer = setTimeout(() => setLate(true), longestWaitMs);
    return () => clearTimeout(timer);
  }, [longestWaitMs]);

  const sharePicture = useEffectEvent(async () => {
    if (isTaken.current) return;
    isTaken.current = true;
    try {
      const address = await capture(region, { format: 'jpg', quality: 0.9 });
      // Nobody waits for it any more. The region is also missing while a page is only put away, which still waits.
      if (isRemoved.current) return;
      if (!address) throw new Error('The picture could not be taken');
      await share(address.replace('file://', ''), 'image/jpg', 'images');
    } catch {
      onFailure?.();
    }
    onShared();
  });
  useEffect(
    () => () => {
      isRemoved.current = true;
    },
    [],
  );
  const isReady = isLate || missingParts === 0;
  useEffect(() => {
    if (isReady) void sharePicture();
  }, [isReady]);

  return (
    <PicturePartsContext value={{ hold, isLate }}>
      <View pointerEvents="none" collapsable={false} style={styles.aboveScreen}>
        <View
          ref={region}
          collapsable={false}
          style={{ backgroundColor: themeProvider.colors.primary.background }}
        >
          {children}
        </View>
      </View>
    </PicturePartsContext>
  );
}

const styles = StyleSheet.create({
  aboveScreen: { position: 'absolute', top: -10_000, left: 0, width: 600 },
});

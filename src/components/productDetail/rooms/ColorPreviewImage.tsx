import { useNavigation } from '@react-navigation/native';
import { memo, useEffect, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { colorPreviewImageURI } from './colorPreviewImageURI';

interface ColorPreviewImageProps {
  /** As "#RRGGBB". */
  color: string;
  /** The number of the room. */
  index: number;
  /** The width of the card around the picture. */
  width: number;
  /** Else it waits for its turn. */
  canLoad?: boolean;
  /** The turn goes on, even if the picture has not come. */
  onLoaded(index: number): void;
}

const heightPerWidth = 29 / 48;
const enlargedWidth = 2200;
const maxRetries = 3;
const pauseMs = 500;

/** A room painted in a color; a press shows it as large as the screen. */
export const ColorPreviewImage = memo(
  ({ color, index, width, canLoad = true, onLoaded }: ColorPreviewImageProps) => {
    const navigation = useNavigation();
    const pictureWidth = width - scale(20);
    const enlarge = () =>
      navigation.navigate('ImageScreen', {
        imageURI: colorPreviewImageURI({ index, color, width: enlargedWidth }),
      });
    return (
      <Pressable accessibilityRole="imagebutton" onPress={enlarge} style={[styles.card, { width }]}>
        <View style={{ width: pictureWidth, height: heightPerWidth * pictureWidth }}>
          {canLoad ? (
            <RoomPicture
              key={color}
              address={colorPreviewImageURI({ index, color })}
              onEnded={() => onLoaded(index)}
            />
          ) : (
            <Waiting />
          )}
        </View>
      </Pressable>
    );
  },
);

interface RoomPictureProps {
  address: string;
  /** Is called after the first load and each later one. */
  onEnded(): void;
}

function RoomPicture({ address, onEnded }: RoomPictureProps) {
  const [load, setLoad] = useState<{ retries: number; state: 'loading' | 'failed' | 'done' }>({
    retries: 0,
    state: 'loading',
  });
  const willRetry = load.state === 'failed' && load.retries < maxRetries;
  useEffect(() => {
    if (!willRetry) return undefined;
    const timer = setTimeout(
      () => setLoad(({ retries }) => ({ retries: retries + 1, state: 'loading' })),
      pauseMs,
    );
    return () => clearTimeout(timer);
  }, [willRetry]);

  const end = (state: 'failed' | 'done') => () => {
    setLoad((before) => ({ ...before, state }));
    onEnded();
  };
  return (
    <>
      <Image
        // A view that has failed does not load again.
        key={load.retries}
        source={{ uri: address }}
        resizeMode="contain"
        onLoad={end('done')}
        onError={end('failed')}
        style={styles.picture}
      />
      {(load.state === 'loading' || willRetry) && <Waiting />}
    </>
  );
}

const Waiting = () => (
  <View style={[styles.waiting, { backgroundColor: themeProvider.colors.card.contentSubtle }]}>
    <ActivityIndicator color={themeProvider.colors.card.content} />
  </View>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingVertical: verticalScale(8) },
  picture: { width: '100%', height: '100%' },
  waiting: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});

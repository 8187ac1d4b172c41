/*
 * Shows a picture as the header title and makes it a button for the drawer. The action is not
 * aimed at one navigator, so it rises from the screen's stack to the drawer around it.
 */
import { DrawerActions, useNavigation } from '@react-navigation/native';
import { Image, type ImageSourcePropType, Pressable, StyleSheet } from 'react-native';
import { host } from '@/platform/host';
import { scale, verticalScale } from '@/theme/scaling';

/** A header picture that opens and closes the side menu. */
export function NavTitleWithImage({ image }: { image: ImageSourcePropType }) {
  const navigation = useNavigation();
  const isAndroid = host.os === 'android';
  return (
    <Pressable
      // For a screen reader the menu button beside it is enough.
      aria-hidden
      tabIndex={-1}
      onPress={() => navigation.dispatch(DrawerActions.toggleDrawer())}
      style={[styles.row, isAndroid ? styles.left : styles.centered]}
    >
      <Image source={image} style={isAndroid ? styles.imageAndroid : styles.imageIOS} resizeMode="contain" />
    </Pressable>
  );
}

/**
 * Android limits the height to that of the header; on iOS the width is 4.5 times the height.
 * `contain` fits the whole picture into either box.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  left: { justifyContent: 'flex-start' },
  centered: { justifyContent: 'center' },
  imageAndroid: { height: verticalScale(32), maxHeight: '100%', width: scale(72) },
  imageIOS: { height: verticalScale(24), width: verticalScale(24) * 4.5 },
});

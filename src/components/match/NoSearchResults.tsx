/*
 * A centred picture with a line of text below it, for a search that found nothing; it takes no
 * props and keeps no state.
 */
import { Image, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { Misc } from '@/res/Images';
import { scale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';

export const NoSearchResults = () => (
  <View style={styles.block}>
    <Image source={Misc.noSearchResults} resizeMode="contain" style={styles.picture} />
    <Text primary huge>
      {strings.common.nothing_found}
    </Text>
  </View>
);

/**
 * The picture has no height of its own: an aspect ratio of 1 makes it as high as it is wide.
 */
const styles = StyleSheet.create({
  block: { width: '100%', alignItems: 'center', marginTop: scale(24), gap: scale(8) },
  picture: { width: '45%', aspectRatio: 1 },
});

/*
 * A large centered line of text that takes the place of the rows when a combination list is empty.
 */
import { StyleSheet } from 'react-native';
import { strings } from '@/i18n/strings';
import { verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';

export const NoRelatedColors = () => (
  <Text primary huge center style={styles.text}>
    {strings.orvik.no_related_colors}
  </Text>
);

const styles = StyleSheet.create({ text: { width: '100%', paddingVertical: verticalScale(48) } });

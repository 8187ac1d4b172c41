/*
 * Sets a title above a smaller, lighter subtitle, both in the colour that the banner passes in,
 * since the banner alone knows its background.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';

interface BannerTextsProps {
  title: string;
  subTitle: string;
  color: string;
}

export const BannerTexts = ({ title, subTitle, color }: BannerTextsProps) => (
  <View style={styles.texts}>
    <Text textSize={24} fontWeight="600" color={color}>
      {title}
    </Text>
    <Text textSize={12} fontWeight="300" color={color}>
      {subTitle}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  texts: { flex: 1, justifyContent: 'center', gap: 4, paddingHorizontal: 12 },
});

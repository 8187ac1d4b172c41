/*
 * Shows the current comparison as text: the kind of difference, its result and the illuminant and
 * observer, followed by the swipeable tables and the gloss. Both sides come from useCompare, so a
 * comparison sent by another page is also taken over here. The helper built from them supplies the
 * texts and decides whether there is enough to show.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { useNavigationTitleEffect } from '@/navigation/useNavigationTitleEffect';
import { moderateScale, scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { Text } from '@/ui/text/Text';
import { useCompare } from '../current/useCompare';
import { useHelpers } from '../useHelpers';
import { DetailSwiper } from './DetailSwiper';
import { GlossDetail } from './GlossDetail';

/** The current comparison in numbers. Closes itself when a side goes away. */
export function CompareDetailPage() {
  const navigation = useNavigation();
  const { standard, sample } = useCompare();
  const { cdh } = useHelpers({ standard, sample });
  useNavigationTitleEffect(strings.pelmont.inspection_details_page_title);
  const { isComplete } = cdh;
  // Runs when the page gains focus and when isComplete changes while it has focus. A side that is
  // cleared while the page is hidden thus closes it on return, not behind another page.
  useFocusEffect(
    useCallback(() => {
      if (!isComplete) goBackIfInFront(navigation);
    }, [isComplete, navigation]),
  );
  // Leaves the page blank until the navigation has taken effect. It has to stay below the hooks,
  // which must run in every render.
  if (!isComplete) return null;

  const { colors, textSizes } = themeProvider;
  const { background, content } = colors.card;
  return (
    <AppScrollView style={{ backgroundColor: background }} contentContainerStyle={styles.page}>
      <Text color={content} textSize={textSizes.massive}>
        {cdh.deltaTypeText}
      </Text>
      <Text bold color={content} textSize={scale(48)}>
        {cdh.result}
      </Text>
      <Text color={content} textSize={0.85 * textSizes.massive}>
        {cdh.illumObsText}
      </Text>
      <View style={styles.tables}>
        <DetailSwiper standard={standard} sample={sample} />
      </View>
      <GlossDetail standard={standard} sample={sample} />
    </AppScrollView>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingVertical: moderateScale(16) },
  tables: { width: '100%', height: verticalScale(256), marginBottom: scale(32) },
});

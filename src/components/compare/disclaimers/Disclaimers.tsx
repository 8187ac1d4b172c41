/*
 * Renders the sections of DisclaimerTexts on one scrolling page that ends in a button. The button
 * stores the wish not to see them again and then leaves the page. Going back without it stores
 * nothing, so the page can come again in a later run.
 */
import { useNavigation } from '@react-navigation/native';
import { Fragment } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { DisclaimerTexts } from './DisclaimerTexts';
import { hideDisclaimers } from './hiddenDisclaimers';

/** What the partner of the Mirvo edition wants to be known about its colors. */
export function Disclaimers() {
  const navigation = useNavigation();
  // Waits for the storage before it leaves. The catch swallows a failure, so the page closes in
  // that case too.
  async function closeForGood() {
    // On a full phone they come again at the next start.
    await hideDisclaimers().catch(() => {});
    // The user may have gone back while the storage was still writing; then there is nothing left
    // to close here.
    if (navigation.isFocused()) navigation.goBack();
  }
  return (
    <OuterWrapper>
      <AppScrollView contentContainerStyle={styles.page}>
        {DisclaimerTexts.map(({ header, text }) => (
          <Fragment key={header}>
            <Text primary huge bold style={styles.header}>
              {header}
            </Text>
            <Text primary medium>
              {text.join('\n')}
            </Text>
          </Fragment>
        ))}
        <Pressable accessibilityRole="button" onPress={closeForGood}>
          <Text primary huge bold center style={styles.button}>
            Don't show again
          </Text>
        </Pressable>
      </AppScrollView>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  page: { padding: scale(12) },
  header: { marginTop: verticalScale(16), marginBottom: verticalScale(4) },
  button: { marginVertical: verticalScale(24) },
});

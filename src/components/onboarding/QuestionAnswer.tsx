import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { RouteParams } from '@/navigation/RouteParams';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { useRoomBelow } from '@/ui/useRoomBelow';

/** Answers the questions that its caller hands over. */
export function QuestionAnswer() {
  const navigation = useNavigation();
  const qa = useNavigationParam<RouteParams['QuestionAnswer']['qa']>('qa');
  const marginBottom = useRoomBelow(verticalScale(24));
  if (!qa) return null;
  return (
    <OuterWrapper withHeaderInset>
      <AppScrollView contentContainerStyle={styles.content}>
        {qa.map(({ question, answer }) => (
          <View key={question} style={styles.item}>
            <Text huge bold center primary>
              {question}
            </Text>
            <Text medium primary>
              {answer}
            </Text>
          </View>
        ))}
      </AppScrollView>
      <PlainButton
        size={themeProvider.textSizes.large}
        textStyle={{ color: themeProvider.colors.primary.content }}
        onPress={() => navigation.goBack()}
        style={[styles.button, { marginBottom }]}
      >
        {strings.common.continue}
      </PlainButton>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  content: { padding: scale(20), gap: verticalScale(18) },
  item: { gap: verticalScale(12) },
  button: { width: '100%', minHeight: verticalScale(48) },
});

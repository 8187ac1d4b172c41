/*
 * Shows the nickname and the email of an account in a card under a section header. A nickname that
 * stands for "no name" is left out, and the email then appears alone.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { Text } from '@/ui/text/Text';

interface AccountCardProps {
  nickname?: string;
  email?: string;
}

/** What the service and earlier versions of the app have written where nobody had given a name. */
const noNicknames = ['', 'not present'];
/**
 * The listed placeholders must match exactly, while "guest" is compared in lower case: "Guest" and
 * "GUEST" are both dropped, but "Guest 2" counts as a name.
 */
const isName = (nickname: string) => !noNicknames.includes(nickname) && nickname.toLowerCase() !== 'guest';

/**
 * The default turns a missing nickname into the empty string, which noNicknames contains, so
 * isName needs no case for undefined.
 */
export function AccountCard({ nickname = '', email }: AccountCardProps) {
  const { background, border, content } = themeProvider.colors.card;
  return (
    <>
      <SectionHeader align="left" title={strings.page_titles.account_details} />
      <View style={[styles.card, { backgroundColor: background, borderColor: border }]}>
        {isName(nickname) && (
          <Text bold center large color={content}>
            {nickname}
          </Text>
        )}
        <Text bold center large color={content}>
          {email}
        </Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: verticalScale(4),
    marginHorizontal: scale(14),
    marginVertical: verticalScale(12),
    paddingHorizontal: scale(14),
    paddingVertical: verticalScale(16),
    borderWidth: 1,
    borderRadius: 12,
  },
});

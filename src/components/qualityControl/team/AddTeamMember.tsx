/*
 * Shows a form with a single address field, where the header button, the keyboard's done key and
 * the bottom button all start the same save. The typed text is held here, while useInvite, bound
 * to the job of the route, does the inviting and reports back whether the address is invalid or
 * the request still runs. Those two flags decide on the error text, the spinner and whether the
 * field can be edited.
 */
import { type StaticScreenProps, useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { RouteParams } from '@/navigation/RouteParams';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { AppScrollView } from '@/ui/AppScrollView';
import { NavTextButton } from '@/ui/header/NavTextButton';
import { Input } from '@/ui/inputs/Input';
import { Text } from '@/ui/text/Text';
import { BottomButton, BottomButtons } from '../kit/BottomButtons';
import { QCSectionHeader } from '../kit/QCSectionHeader';
import { PageContainer } from '../kit/QCSectionListPage';
import { useInvite } from './useInvite';

/** Invites somebody to measure a job, by e-mail address. */
export function AddTeamMember({ route }: StaticScreenProps<RouteParams['AddTeamMember']>) {
  const navigation = useNavigation();
  const [email, setEmail] = useState('');
  const { isInvalid, forgetInvalid, isBusy, invite } = useInvite(route.params.jobUUID);
  // Nothing is awaited here: the outcome comes back through isInvalid and isBusy, which render the
  // page anew.
  const save = () => void invite(email);
  // Lets the header button call the save of the latest render. With save used directly, the effect
  // below would keep the one from its first run, and with it the address as it was before typing.
  const onHeaderButton = useEffectEvent(save);
  // Runs before the screen is painted, so the button doesn't appear late in the header. It depends
  // on navigation alone, so typing doesn't set the header options again.
  useLayoutEffect(() => {
    const headerRight = () => (
      <NavTextButton right title={strings.buttons.save} onPress={() => onHeaderButton()} />
    );
    navigation.setOptions({ headerRight });
  }, [navigation]);

  const type = (text: string) => {
    forgetInvalid();
    setEmail(text.toLowerCase());
  };
  const { primary } = themeProvider.colors;
  return (
    <PageContainer>
      <AppScrollView keyboardShouldPersistTaps="handled">
        <QCSectionHeader title="User Email" />
        <Input
          icon="envelope"
          aria-label="User Email"
          containerProps={{ fullWidth: true }}
          placeholder="name@example.com"
          keyboardType="email-address"
          autoComplete="off"
          returnKeyType="done"
          editable={!isBusy}
          value={email}
          onChangeText={type}
          onSubmitEditing={save}
        />
        {isInvalid && (
          <Text role="alert" medium color={primary.contentImportant}>
            Email is invalid. Please check your input and try again.
          </Text>
        )}
        {isBusy && (
          <View style={styles.busy}>
            <ActivityIndicator color={primary.contentImportant} />
            <Text primary>Adding user</Text>
          </View>
        )}
      </AppScrollView>
      <BottomButtons>
        <BottomButton disabled={isBusy} onPress={save}>
          {strings.buttons.save}
        </BottomButton>
      </BottomButtons>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  busy: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(10),
    padding: verticalScale(12),
  },
});

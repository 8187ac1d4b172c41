/*
 * Collects a name and notes for a new check, builds the session from them and the connected
 * instrument, and hands it to the scanning page. The two texts live in local state until Continue
 * is pressed; goOn then calls createSession and passes the result on as a route parameter.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { useIgnoredDeviceButton } from '@/instrument/scanning/useIgnoredDeviceButton';
import { dialogs } from '@/platform/dialogs';
import { scale, verticalScale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { EditableTitleAndNotes } from '@/ui/inputs/EditableTitleAndNotes';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { createSession } from './TileVerificationSession';

/** Names a check of all calibration tiles. */
export function CreateSessionPage() {
  const navigation = useNavigation();
  useIgnoredDeviceButton();
  const instrument = useConnectedDeviceInfo();
  const [enteredName, setEnteredName] = useState('');
  const [notes, setNotes] = useState('');
  // The default is derived at each render and not put in state, so it appears as soon as an
  // instrument connects. With the serial 123 it reads "123 Session". Clearing the field brings it
  // back, as an empty text counts as not entered.
  const name = enteredName || (instrument ? `${instrument.serial} Session` : '');

  function goOn() {
    if (!instrument) {
      dialogs.alert('device not connected');
      return;
    }
    const session = createSession({ name, notes }, instrument);
    // Replaces this page instead of pushing onto it, so going back from the scans doesn't return
    // here and start a second session.
    navigation.dispatch(StackActions.replace('Calibration-Verification-Main', { session }));
  }

  return (
    <OuterWrapper>
      <AppScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <EditableTitleAndNotes
          title={name}
          notes={notes}
          onTitleUpdated={setEnteredName}
          onNotesUpdated={setNotes}
        />
        <SolidButton onPress={goOn} style={styles.button}>
          Continue
        </SolidButton>
      </AppScrollView>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'space-between', paddingLeft: scale(16) },
  // Like the fields, which leave a margin at their right.
  button: { width: '95%', marginTop: verticalScale(24) },
});

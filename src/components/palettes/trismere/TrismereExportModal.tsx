/*
 * Collects the customer number, the choices and two optional texts for a Trismere order and hands
 * them to onSubmit. The customer number is remembered in keyValue and read back at each opening.
 * While an order is being sent, isSending locks the fields, the choices and both buttons, and the
 * form closes once sending and remembering are done.
 */
import { use, useEffect, useState } from 'react';
import { KeyboardAvoidingView, Modal, ScrollView, StyleSheet, View } from 'react-native';
import { AlertManager } from '@/app/alerts/AlertManager';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import {
  type OrderLine,
  TRISMERE_COLORS,
  TRISMERE_QUANTITIES,
  type TrismereOrder,
} from '@/export/trismere/order';
import { strings } from '@/i18n/strings';
import { keyValue } from '@/platform/keyValue';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SecondarySolidButton } from '@/ui/buttons/SecondarySolidButton';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { IsTabSelectedContext } from '@/ui/IsTabSelectedContext';
import { Text } from '@/ui/text/Text';
import { POTextInput } from '../details/POTextInput';
import { Choices } from './Choices';

interface TrismereExportModalProps {
  visible: boolean;
  onDismiss: () => void;
  /**
   * Has to resolve only when the order has gone through, as the form then closes. A rejection
   * leaves it open with its entries.
   */
  onSubmit: (order: TrismereOrder) => Promise<void>;
}

const customerKey = 'trismere_customer_id';

/** The form of an order for paint in the colours of a folder. */
export function TrismereExportModal({ visible, onDismiss, onSubmit }: TrismereExportModalProps) {
  const [customerNumber, setCustomerNumber] = useState('');
  const [purchaseOrder, setPurchaseOrder] = useState('');
  const [notes, setNotes] = useState('');
  // An order from this form has this single line; the two groups of choices each replace one half
  // of it.
  const [line, setLine] = useState<OrderLine>({ color: 'White', quantity: '1 Gallon' });
  const { isBusy: isSending, oneAtATime } = useOneAtATime();
  const isTabSelected = use(IsTabSelectedContext);

  // Runs at each opening, not just at mounting. A stored number replaces whatever is in the field;
  // with none stored, or when reading fails, the field stays as it is.
  useEffect(() => {
    if (!visible) return;
    keyValue.get(customerKey).then(
      (stored) => stored && setCustomerNumber(stored),
      () => {},
    );
  }, [visible]);

  const { trismere, common, buttons } = strings;
  async function submit() {
    // Nothing has been sent at this point, so the form stays open and the number can be filled in.
    // The field drops everything but digits: '12-34' becomes '1234', and 'abc' counts as empty.
    if (!customerNumber) {
      AlertManager.showAlert(trismere.customer_id_required_title, trismere.customer_id_required_message);
      return;
    }
    // Awaited before the number is stored, so a number is remembered only after an order with it
    // has succeeded. Texts of blanks alone are trimmed to nothing and left out as undefined.
    await onSubmit({
      customerNumber,
      lines: [line],
      purchaseOrder: purchaseOrder.trim() || undefined,
      notes: notes.trim() || undefined,
    });
    // A failure to remember the number is swallowed, because the order is already sent and the
    // form should still close.
    await keyValue.set(customerKey, customerNumber).catch(() => {});
    onDismiss();
  }

  // A Modal lies above the whole app, so it is taken away when its tab is not the selected one.
  // The state belongs to this component and not to the Modal, so the entries are still there when
  // it comes back. The return stands after the hooks, which have to run on every render.
  if (!visible || !isTabSelected) return null;
  // Shared by the three text fields, so they are locked together during sending.
  const field = { rounded: true, editable: !isSending } as const;
  return (
    <Modal aria-label={trismere.modal_title} transparent animationType="fade" onRequestClose={onDismiss}>
      <KeyboardAvoidingView behavior="padding" style={styles.backdrop}>
        <View style={[styles.panel, { backgroundColor: themeProvider.colors.primary.background }]}>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
            <Text primary bold center huge>
              {trismere.modal_title}
            </Text>
            <POTextInput
              {...field}
              label={trismere.customer_account_number_label}
              placeholder={trismere.customer_account_number_placeholder}
              keyboardType="number-pad"
              value={customerNumber}
              onChangeText={(text) => setCustomerNumber(text.replace(/\D/g, ''))}
            />
            <POTextInput
              {...field}
              label={trismere.purchase_order_label}
              placeholder={trismere.purchase_order_placeholder}
              value={purchaseOrder}
              onChangeText={setPurchaseOrder}
            />
            <POTextInput
              {...field}
              multiline
              label={trismere.notes_label}
              placeholder={trismere.notes_placeholder}
              value={notes}
              onChangeText={setNotes}
            />
            <Choices
              label={trismere.color_label}
              choices={TRISMERE_COLORS}
              chosen={line.color}
              disabled={isSending}
              choose={(color) => setLine({ ...line, color })}
            />
            <Choices
              label={trismere.quantity_label}
              choices={TRISMERE_QUANTITIES}
              chosen={line.quantity}
              disabled={isSending}
              choose={(quantity) => setLine({ ...line, quantity })}
            />
          </ScrollView>
          <View style={styles.buttons}>
            <SecondarySolidButton disabled={isSending} onPress={onDismiss} style={styles.button}>
              {buttons.cancel}
            </SecondarySolidButton>
            <SolidButton disabled={isSending} onPress={() => void oneAtATime(submit)} style={styles.button}>
              {isSending ? common.sending : buttons.submit}
            </SolidButton>
          </View>
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

/**
 * The panel ends at 80% of the height. The buttons stand outside the ScrollView, so they remain in
 * view while a long form scrolls above them.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000080' },
  panel: {
    width: '90%',
    maxWidth: scale(420),
    maxHeight: '80%',
    borderRadius: scale(12),
    overflow: 'hidden',
  },
  form: { gap: verticalScale(14), padding: scale(16) },
  buttons: { flexDirection: 'row', gap: scale(12), padding: scale(16) },
  button: { flex: 1 },
});

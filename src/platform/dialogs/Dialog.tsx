/*
 * Draws one alert as a modal in the look of the host's system, with optional content between
 * message and buttons. It keeps no state: a button goes to `press`, a touch on the backdrop to
 * `dismiss`, and the back key to `onBackKey`, so whoever renders it decides what closes. The looks
 * and styles stand below the component, which works because they are read only while rendering.
 */
import type { ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  Modal,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { host } from '../host';
import type { OpenDialog } from './openDialogs';
import type { DialogButton } from './types';

/**
 * What differs between the two systems. Styles that both share, or that depend on the direction of
 * the buttons, are in `styles`.
 */
interface Look {
  card: ViewStyle;
  title: TextStyle;
  message: TextStyle;
  buttons: ViewStyle;
  button: ViewStyle;
  label: TextStyle;
}

/** Two short buttons stand side by side on ios, more below each other; android puts them to the right. */
function buttonLayout(buttons: readonly DialogButton[]) {
  // Both conditions must hold for a row: three buttons can share one on android, but never on ios.
  const fitsInOneRow = buttons.length <= (host.os === 'ios' ? 2 : 3);
  // Counts the letters of all labels together. "Cancel" and "Delete" make 12 and fit; "Keep
  // editing" and "Discard all changes" make 31 and go below each other.
  const isShort = buttons.reduce((length, { text }) => length + text.length, 0) <= 28;
  return fitsInOneRow && isShort ? 'row' : 'column';
}

/**
 * Conditions that don't hold leave `false` in the list, which React Native skips. Only ios needs a
 * heavier cancel label, as android's labels all have that weight already.
 */
const labelStyle = ({ style }: DialogButton) => [
  style === 'destructive' && styles.destructive,
  host.os === 'ios' && style === 'cancel' && styles.cancelOnIOS,
];

/**
 * Claims a touch for the view that asks. The backdrop needs it to hear of the release; the card
 * needs it so that a touch on its texts doesn't reach the backdrop and dismiss the dialog. The
 * buttons lie deeper and are asked first.
 */
const takeTouch = () => true;

interface DialogProps extends Omit<OpenDialog, 'id'> {
  /** Stands between the message and the buttons, also while a keyboard leaves little room for the message. */
  children?: ReactNode;
  /**
   * Without it the back key does the same as a touch on the backdrop.
   */
  onBackKey?(): void;
}

export function Dialog(props: DialogProps) {
  const { title, message, buttons, press, dismiss, onBackKey = dismiss, children } = props;
  const look = host.os === 'ios' ? ios : android;
  const direction = buttonLayout(buttons);
  return (
    <Modal
      aria-label={title}
      transparent
      animationType="fade"
      onRequestClose={onBackKey}
      statusBarTranslucent
    >
      <KeyboardAvoidingView
        behavior="padding"
        style={styles.backdrop}
        onStartShouldSetResponder={takeTouch}
        onResponderRelease={dismiss}
      >
        {/* Browsers focus the first thing that can have the focus; Enter must not close the dialog. */}
        <View style={[look.card, styles.focused]} onStartShouldSetResponder={takeTouch} tabIndex={-1}>
          <ScrollView style={styles.texts}>
            <Text allowFontScaling={false} style={look.title} accessibilityRole="header">
              {title}
            </Text>
            {message ? (
              <Text allowFontScaling={false} style={look.message}>
                {message}
              </Text>
            ) : null}
          </ScrollView>
          {children && <View style={styles.children}>{children}</View>}
          <View style={[look.buttons, direction === 'row' ? styles.row : styles.column]}>
            {buttons.map((button, index) => (
              <Pressable
                // biome-ignore lint/suspicious/noArrayIndexKey: a dialog's buttons never change.
                key={index}
                accessibilityRole="button"
                onPress={() => press(button)}
                style={({ pressed }) => [
                  look.button,
                  direction === 'row' && host.os === 'ios' && styles.equal,
                  direction === 'row' && host.os === 'ios' && index > 0 && styles.ruleAtLeft,
                  pressed && styles.pressed,
                ]}
              >
                <Text allowFontScaling={false} style={[look.label, labelStyle(button)]}>
                  {button.text}
                </Text>
              </Pressable>
            ))}
          </View>
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

/**
 * The card has no padding and the list of buttons no style, so that the line above each button
 * runs from edge to edge. In a row, `ruleAtLeft` adds the upright line between two buttons.
 */
const ios: Look = {
  card: { width: 270, maxHeight: '80%', borderRadius: 14, backgroundColor: '#F9F9F9', overflow: 'hidden' },
  title: { fontSize: 17, lineHeight: 22, fontWeight: '600', textAlign: 'center', color: '#000000' },
  message: { marginTop: 4, fontSize: 13, lineHeight: 18, textAlign: 'center', color: '#000000' },
  buttons: {},
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#3C3C4349',
  },
  label: { fontSize: 17, color: '#007AFF', textAlign: 'center' },
};

/**
 * Buttons have no lines here but a space around them. Both `flex-end` values are needed:
 * `justifyContent` moves a row to the right, `alignItems` a column. The card's 8 on top add to the
 * 18 of `texts`, which leaves 26 above the title.
 */
const android: Look = {
  card: {
    width: 312,
    maxHeight: '80%',
    borderRadius: 28,
    backgroundColor: '#F3F4F6',
    paddingTop: 8,
    overflow: 'hidden',
  },
  title: { fontSize: 22, lineHeight: 28, color: '#1B1B1F' },
  message: { marginTop: 16, fontSize: 14, lineHeight: 20, color: '#46464F' },
  buttons: {
    justifyContent: 'flex-end',
    alignItems: 'flex-end',
    paddingHorizontal: 16,
    paddingBottom: 16,
  },
  button: { minHeight: 40, justifyContent: 'center', paddingHorizontal: 12, borderRadius: 20 },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: '#2F5DA8' },
};

/**
 * `texts` must not grow, or the scroll view would take more height than its text needs. It can
 * still shrink, so a long message scrolls once the card reaches 80% of the height, and the buttons
 * stay in sight.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000066' },
  // A browser's own outline has a style without width.
  focused: { outlineStyle: 'solid', outlineWidth: 0 },
  texts: { flexGrow: 0, paddingHorizontal: 20, paddingVertical: 18 },
  children: { paddingHorizontal: 20, paddingTop: 4, paddingBottom: 18 },
  /** Large letters may need a line for each button. */
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  column: { flexDirection: 'column' },
  equal: { flex: 1 },
  ruleAtLeft: { borderLeftWidth: StyleSheet.hairlineWidth },
  pressed: { backgroundColor: '#0000001A' },
  destructive: { color: '#D92D20' },
  cancelOnIOS: { fontWeight: '600' },
});

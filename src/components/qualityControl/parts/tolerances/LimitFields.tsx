/*
 * Shows the warning and failure limits side by side, with a message below when something about
 * them needs saying. The texts belong to the caller: each edit goes up as a new pair, comes back
 * as props and is judged again by limitState. Nothing is held back here, so unfinished or invalid
 * texts reach the caller too, which decides what to store.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { failTextColor } from '../../results/resultLook';
import { isInvalid, type LimitState, type LimitTexts, limitState } from './limits';
import { ToleranceNumberField } from './ToleranceNumberField';

interface LimitFieldsProps {
  texts: LimitTexts;
  /**
   * Gets both texts, with the untouched one copied from the current props. With warn "1" and fail
   * "2", typing "1.5" as the warning reports warn "1.5" and fail "2".
   */
  onChange: (texts: LimitTexts) => void;
  /** Marks the fields with the colours of warning and failure. */
  colored?: boolean;
  /**
   * Called for either field, without telling which.
   */
  onFocus?: () => void;
}

/**
 * Undefined means that no message is drawn. A new state needs its own case here, or it would fall
 * through the switch and show nothing.
 */
function messageFor(state: LimitState): string | undefined {
  const { tolerance_invalid_negative, tolerance_invalid_inverted, tolerance_warn_disabled_note } =
    strings.quality_control;
  switch (state) {
    case 'negative':
      return tolerance_invalid_negative;
    case 'inverted':
      return tolerance_invalid_inverted;
    case 'warnInactive':
      return tolerance_warn_disabled_note;
    case 'fine':
      return undefined;
  }
}

/** Both limits of an entry, and what is wrong with them. */
export function LimitFields({ texts, onChange, colored = false, onFocus }: LimitFieldsProps) {
  const { tolerance_warn_label, tolerance_fail_label } = strings.quality_control;
  // Worked out from the texts on each render, so message, role and colour can't lag behind what is
  // typed.
  const state = limitState(texts);
  const message = messageFor(state);
  const { contentSubtle } = themeProvider.colors.primary;
  return (
    <View style={styles.block}>
      <View style={styles.fields}>
        <ToleranceNumberField
          label={tolerance_warn_label}
          labelColor={colored ? brantixColorDefs.yellow : undefined}
          value={texts.warn}
          onChange={(warn) => onChange({ ...texts, warn })}
          onFocus={onFocus}
        />
        <ToleranceNumberField
          label={tolerance_fail_label}
          labelColor={colored ? failTextColor : undefined}
          value={texts.fail}
          onChange={(fail) => onChange({ ...texts, fail })}
          onFocus={onFocus}
        />
      </View>
      {message !== undefined && (
        <Text
          role={isInvalid(state) ? 'alert' : undefined}
          medium
          color={isInvalid(state) ? failTextColor : contentSubtle}
        >
          {message}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: verticalScale(8) },
  fields: { flexDirection: 'row', gap: scale(12) },
});

/*
 * A small eye-slash icon that calls the given handler when pressed. It holds no state, so the
 * caller decides what hiding means.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet } from 'react-native';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';

/**
 * Wider than the icon of 18 that is centred in it; exported so that other layouts can match this
 * width.
 */
export const hideIconSize = scale(24);

export const HideChartButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    role="button"
    accessibilityLabel={strings.quality_control.trends_hide_chart}
    hitSlop={10}
    onPress={onPress}
    style={styles.button}
  >
    <FontAwesome name="eye-slash" size={scale(18)} color={themeProvider.colors.primary.contentSubtle} />
  </Pressable>
);

const styles = StyleSheet.create({ button: { width: hideIconSize, alignItems: 'center' } });

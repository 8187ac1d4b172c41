/*
 * Shows a result as a coloured glyph, or as an empty box of the same size if it is incomplete, so
 * the space it takes doesn't depend on the result.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';
import { QCResultType } from '@/qc/records/QCResultType';
import { themeProvider } from '@/theme/themeManager';
import { resultColor } from './resultLook';

/**
 * Incomplete has no glyph, which is why the component has to branch before it looks one up. A
 * further result type needs a glyph here or a branch of its own.
 */
const glyphs = {
  [QCResultType.Fail]: 'window-close',
  [QCResultType.Warn]: 'exclamation-triangle',
  [QCResultType.Pass]: 'check-circle',
} as const;

/** A dashed box stands for samples that are missing. */
export const PassFailWarnIcon = ({ result, size = 48 }: { result: QCResultType; size?: number }) =>
  result === QCResultType.Incomplete ? (
    <View
      style={[styles.empty, { width: size, height: size, borderColor: themeProvider.colors.primary.border }]}
    />
  ) : (
    <FontAwesome name={glyphs[result]} size={size} color={resultColor(result)} />
  );

const styles = StyleSheet.create({ empty: { borderWidth: 1, borderStyle: 'dashed' } });

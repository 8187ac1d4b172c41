/*
 * Shows a session's average, highest and lowest difference, its progress and its running time as a
 * wrapping row of small boxes. The figures are worked out anew at each render from the session and
 * the clock in state, so a new scan shows at once while the duration waits for the next tick.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { sessionFigures } from './sessionFigures';
import type { TileVerificationSession } from './TileVerificationSession';

/** Short of a minute, so that the duration isn't a whole one late. */
const tickMs = 5_000;

export function SessionFigures({ session }: { session: TileVerificationSession }) {
  // Date.now is passed uncalled, as an initializer that React needs for the first render only.
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), tickMs);
    // Without this the timer would go on setting state after the row is gone.
    return () => clearInterval(timer);
  }, []);

  // Before the first scan max and min are undefined; the defaults keep that word out of the boxes.
  const { average, max = '', min = '', completePercent, minutes } = sessionFigures(session, now);
  const { background, content, border } = themeProvider.colors.card;
  // Each text is also its React key; the different labels keep the keys unique even when the
  // numbers match.
  const texts = [
    `Average ∆E: ${average}`,
    `Max ∆E: ${max}`,
    `Min ∆E: ${min}`,
    `Complete: ${completePercent}%`,
    `Duration: ${minutes} Minutes`,
  ];
  return (
    <View style={styles.row}>
      {texts.map((text) => (
        <View key={text} style={[styles.box, { backgroundColor: background, borderColor: border }]}>
          <Text medium color={content}>
            {text}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(8), paddingHorizontal: scale(16) },
  box: {
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(6),
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: scale(16),
  },
});

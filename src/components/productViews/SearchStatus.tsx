/*
 * Turns the state of a search into what stands beside its list: something to wait with, a failure
 * notice with a retry, or a picture for an empty result. When there are results it draws nothing,
 * so the caller has to show them itself.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { Misc } from '@/res/Images';
import type { SearchOutcome } from '@/search/SearchOutcome';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { Text } from '@/ui/text/Text';
import { FailureNotice } from './FailureNotice';

interface SearchStatusProps {
  /**
   * The element type is unknown because only the length is read, so a search for anything fits.
   */
  outcome: SearchOutcome<readonly unknown[]>;
  onRetry: () => void;
  /** In place of a spinner. */
  waiting?: ReactNode;
}

/** What there is to say of a search besides its results. */
export function SearchStatus({ outcome, onRetry, waiting = <Spinner /> }: SearchStatusProps) {
  if (outcome.state === 'searching') return waiting;
  // The retry is only passed on; starting the search again is up to the caller.
  if (outcome.state === 'failed') return <FailureNotice error={outcome.error} onRetry={onRetry} />;
  // Both other states have returned by now, so the outcome has its results, and an empty list
  // means a finished search.
  return outcome.results.length === 0 ? <NothingFound /> : null;
}

const Spinner = () => (
  <View style={styles.waiting}>
    <ActivityIndicator color={themeProvider.colors.primary.content} />
  </View>
);

export const NothingFound = () => (
  <View style={styles.nothing}>
    <Image source={Misc.noSearchResults} resizeMode="contain" style={styles.picture} />
    <Text primary huge>
      {strings.common.nothing_found}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  waiting: { width: '100%', height: verticalScale(120), alignItems: 'center', justifyContent: 'center' },
  nothing: { width: '100%', alignItems: 'center', marginTop: scale(24), gap: scale(8) },
  picture: { width: scale(160), height: scale(160) },
});

import { StyleSheet, View } from 'react-native';
import { useIsOffline } from '@/app/hooks/useIsOffline';
import { strings } from '@/i18n/strings';
import { searchErrorCodeOf } from '@/search/SearchError';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { Text } from '@/ui/text/Text';
import { useLibraryOffer } from './useLibraryOffer';

interface FailureNoticeProps {
  error: unknown;
  onRetry: () => void;
}

function wordsFor(error: unknown, isOffline: boolean): { title: string; text?: string } {
  const { errors } = strings;
  switch (searchErrorCodeOf(error)) {
    case 'missing_library':
      return { title: errors.library_missing_title, text: errors.library_missing_text };
    case 'unfit_instrument':
      return {
        title: errors.device_incompatible_with_package_title,
        text: errors.device_incompatible_with_package_text,
      };
    case 'short_text':
      return { title: errors.search_text_too_short };
    default:
      return isOffline
        ? { title: errors.no_network_title, text: errors.no_network_text }
        : { title: errors.general_error_title, text: errors.general_error_text };
  }
}

/** Why there is nothing to see, and what helps. */
export function FailureNotice({ error, onRetry }: FailureNoticeProps) {
  const isOffline = useIsOffline();
  const offerLibrary = useLibraryOffer(onRetry);
  // Otherwise the notice would change its words at once.
  if (isOffline === undefined) return null;
  const { title, text } = wordsFor(error, isOffline);
  const code = searchErrorCodeOf(error);
  return (
    <View style={styles.block}>
      <Text primary bold huge center>
        {title}
      </Text>
      {text && (
        <Text medium center color={themeProvider.colors.primary.contentSubtle}>
          {text}
        </Text>
      )}
      {code === undefined && (
        <SolidButton onPress={onRetry} style={styles.button}>
          {strings.buttons.retry}
        </SolidButton>
      )}
      {code === 'missing_library' && (
        <SolidButton onPress={offerLibrary} style={styles.button}>
          {strings.buttons.download}
        </SolidButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: scale(160) },
  block: {
    width: '100%',
    alignItems: 'center',
    gap: verticalScale(12),
    paddingVertical: verticalScale(32),
    paddingHorizontal: scale(24),
  },
});

/*
 * Loads one help page by its path and shows it as Markdown, with cards for an instrument's lights
 * where the page has them. useHelpPage supplies the outcome, and the screen returns early while it
 * is searching or has failed, so the last part can count on results. Both kinds of failure offer
 * the same retry.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { isRefusal } from '@/account/httpClient/RequestFailure';
import { appTracker } from '@/app/tracking/appTracker';
import { FailureNotice } from '@/components/productViews/FailureNotice';
import { strings } from '@/i18n/strings';
import type { RouteParams } from '@/navigation/RouteParams';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { AppScrollView } from '@/ui/AppScrollView';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { useHelpPage } from './content/useHelpPage';
import { LEDIndicatorCard } from './LEDIndicatorCard';
import { Markdown } from './markdown/Markdown';

/** One page of the help service. */
export function MarkdownScreen({ route }: { route: { params: RouteParams['MarkdownContent'] } }) {
  const { contentPath } = route.params;
  const { outcome, retry } = useHelpPage(contentPath);
  const { card, primary } = themeProvider.colors;

  // Tracked again when contentPath changes, not on other renders such as the step from loading to
  // loaded.
  useEffect(() => appTracker.trackScreenView('MarkdownContent', { contentPath }), [contentPath]);

  if (outcome.state === 'searching') {
    return (
      <OuterWrapper style={styles.centred}>
        <View aria-hidden>
          <ActivityIndicator size="large" color={primary.contentImportant} />
        </View>
        <Text medium primary>
          {strings.common.loading}
        </Text>
      </OuterWrapper>
    );
  }
  // A refusal shows the message it brought; other failures are left to FailureNotice. The
  // instanceof check comes first because isRefusal and message need an Error.
  if (outcome.state === 'failed') {
    return (
      <OuterWrapper style={styles.centred}>
        {outcome.error instanceof Error && isRefusal(outcome.error) ? (
          <>
            <Text medium center primary>
              {outcome.error.message}
            </Text>
            <SolidButton onPress={retry} style={styles.retry}>
              {strings.buttons.retry}
            </SolidButton>
          </>
        ) : (
          <FailureNotice error={outcome.error} onRetry={retry} />
        )}
      </OuterWrapper>
    );
  }
  // The text before the lights is shown in any case. The heading comes only with at least one
  // indicator, so it never stands above an empty list. Cards are keyed by title, so titles must
  // differ within a page.
  const { beforeLED, ledHeading, indicators } = outcome.results;
  return (
    <OuterWrapper withHeaderInset style={{ backgroundColor: card.background }}>
      <AppScrollView contentContainerStyle={styles.page}>
        <Markdown>{beforeLED}</Markdown>
        {indicators.length > 0 && (
          <View>
            <Markdown>{ledHeading}</Markdown>
            {indicators.map(({ url, title, description }) => (
              <LEDIndicatorCard key={title} imageUrl={url} title={title} description={description} />
            ))}
          </View>
        )}
      </AppScrollView>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  retry: { minWidth: scale(160) },
  centred: { alignItems: 'center', justifyContent: 'center', gap: verticalScale(16), padding: scale(24) },
  page: { paddingTop: verticalScale(20) },
});

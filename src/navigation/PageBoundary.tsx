/*
 * Catches what a screen throws while it is drawn, reports it under the name of the route and shows
 * a page with "Retry" in its place. `pageLayout` gives each screen it wraps a boundary of its own,
 * so one failure leaves the others standing. The flag `hasFailed` decides what is drawn: React
 * sets it through `getDerivedStateFromError`, and the retry clears it.
 */
import { Component, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { SecondarySolidButton } from '@/ui/buttons/SecondarySolidButton';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';

interface PageBoundaryProps {
  /** For the report. */
  page: string;
  /** Nothing where there is no page to go back to. */
  leave?: () => void;
  children: ReactNode;
}

/** Stands in for a page that can't be drawn, so that the rest of the app goes on. */
export class PageBoundary extends Component<PageBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  /**
   * React calls this while rendering, so it must have no side effects; the report waits for
   * `componentDidCatch`.
   */
  static getDerivedStateFromError = () => ({ hasFailed: true });

  /**
   * Errors from event handlers and timers don't arrive here, as React's boundaries don't catch
   * them.
   */
  override componentDidCatch(error: unknown): void {
    appTracker.captureException(error, { page: this.props.page });
  }

  override render(): ReactNode {
    const { leave, children } = this.props;
    if (!this.state.hasFailed) return children;
    // The failed children were removed, so a retry mounts them afresh, without their former local
    // state. If they throw again, the flag returns and a further report goes out.
    return <FailedPage retry={() => this.setState({ hasFailed: false })} leave={leave} />;
  }
}

const FailedPage = ({ retry, leave }: { retry: () => void; leave?: () => void }) => (
  <OuterWrapper role="alert" style={styles.page}>
    <Text primary huge bold center>
      {strings.errors.general_error_title}
    </Text>
    <Text primary large center>
      {strings.errors.general_error_text}
    </Text>
    <SolidButton onPress={retry} style={styles.button}>
      {strings.buttons.retry}
    </SolidButton>
    {leave && (
      <SecondarySolidButton onPress={leave} style={styles.button}>
        {strings.buttons.close}
      </SecondarySolidButton>
    )}
  </OuterWrapper>
);

interface LayoutProps {
  route: { name: string };
  /**
   * `canGoBack` is asked when the layout is drawn, not when "Close" is pressed. `goBack` is handed
   * on as a bare function and so must work without its `this`.
   */
  navigation: { canGoBack(): boolean; goBack(): void };
  children: ReactNode;
}

/** The `screenLayout` of every navigator. */
export const pageLayout = ({ route, navigation, children }: LayoutProps) => (
  <PageBoundary page={route.name} leave={navigation.canGoBack() ? navigation.goBack : undefined}>
    {children}
  </PageBoundary>
);

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', gap: verticalScale(16), padding: scale(24) },
  button: { width: '65%' },
});

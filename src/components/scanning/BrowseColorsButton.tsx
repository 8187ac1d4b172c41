/*
 * Draws a plain text button whose label follows the connection: one text while the device is
 * ready, the one about connecting later in every other state. A press just calls onDismiss, so
 * where it leads is up to the caller.
 */
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';
import { strings } from '@/i18n/strings';
import { themeProvider } from '@/theme/themeManager';
import { PlainButton } from '@/ui/buttons/PlainButton';

/** Leads on to the colours without an instrument. */
export function BrowseColorsButton({ onDismiss }: { onDismiss?: () => void }) {
  const isReady = useConnectionState().currentState === ConnectionState.DEVICE_READY;
  const { browse_colors, browse_colors_connect_later } = strings.buttons;
  return (
    <PlainButton
      size={themeProvider.textSizes.medium}
      textStyle={{ color: themeProvider.colors.primary.contentSubtle }}
      onPress={onDismiss}
    >
      {isReady ? browse_colors : browse_colors_connect_later}
    </PlainButton>
  );
}

/*
 * Shows the connected instrument's page and closes it when the instrument is lost or unpaired.
 */
import { useEffect } from 'react';
import { DeviceInfo } from '@/components/connection/uncalibrated/DeviceInfo';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import { useDismissModalStack } from '@/navigation/useDismissModalStack';
import { themeManager } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { useHasLostDevice } from '../useHasLostDevice';
import { BX3DeviceButtons } from './BX3DeviceButtons';
import { UpperContent } from './UpperContent';

/** The connected instrument, and how to look after it. */
export function DeviceReady() {
  const dismiss = useDismissModalStack();
  const hasLostDevice = useHasLostDevice();
  useEffect(() => {
    // Dismissing changes the navigation state, which mustn't happen during a render, so it waits
    // for the effect.
    if (hasLostDevice) dismiss.current();
  }, [dismiss, hasLostDevice]);

  // finally closes the page even when unpairing fails. dismiss.current is read only then, so the
  // call uses the function that is current at the end and not the one from when the button was
  // pressed.
  const handleUnpair = () => AppConnectionManager.unpair().finally(() => dismiss.current());
  return (
    <AppScrollView style={{ backgroundColor: themeManager.instrumentGround }}>
      <UpperContent />
      <BX3DeviceButtons handleUnpair={handleUnpair} />
      <DeviceInfo />
    </AppScrollView>
  );
}

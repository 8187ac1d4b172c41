import { useNavigation } from '@react-navigation/native';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';

/** Where the instrument is calibrated, or connected as long as it isn't ready. */
export function useInstrumentPage() {
  const navigation = useNavigation();
  const isReady = useConnectionState().currentState === ConnectionState.DEVICE_READY;
  return { isReady, open: () => navigation.navigate(isReady ? 'Calibrate' : 'Connect') };
}

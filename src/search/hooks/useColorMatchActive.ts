import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { DeviceScanManager } from '@/instrument/DeviceScanManager';

/** Lets the scan manager announce packages that the instrument can't measure, while colours are matched. */
export function useColorMatchActive(): void {
  const isFocused = useIsFocused();
  useEffect(() => {
    DeviceScanManager.isColorMatchActive = isFocused;
    return () => {
      DeviceScanManager.isColorMatchActive = false;
    };
  }, [isFocused]);
}

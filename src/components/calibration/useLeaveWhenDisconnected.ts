import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useHasLostDevice } from './useHasLostDevice';

/** Without its instrument the page is of no use. It closes once nothing lies over it. */
export function useLeaveWhenDisconnected(): void {
  const navigation = useNavigation();
  const isInFront = useIsFocused();
  const hasLostDevice = useHasLostDevice();
  useEffect(() => {
    if (hasLostDevice && isInFront && navigation.canGoBack()) navigation.goBack();
  }, [navigation, hasLostDevice, isInFront]);
}

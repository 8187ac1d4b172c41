import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';

/** Calls `takePress` for presses that nobody has taken. Those from before the page existed are dropped. */
export function useDeviceButtonPresses(takePress: () => void): void {
  const navigation = useNavigation();
  const onPress = useEffectEvent(takePress);
  useEffect(() => {
    storeActions.clearButtonPress();
    // A hidden tab is not drawn any more, so only the navigation itself knows whether the user is here.
    const check = () => {
      if (store.getState().device.deviceButtonPressed && navigation.isFocused()) onPress();
    };
    const stops = [store.subscribe(check), navigation.addListener('focus', check)];
    return () => {
      for (const stop of stops) stop();
    };
  }, [navigation]);
}

import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { themeManager } from '@/theme/themeManager';
import { areDisclaimersHidden } from './hiddenDisclaimers';

/** Opens the disclaimers of the Mirvo edition once over the screen that calls this, unless the user has hidden them. */
export function useShowMirvoDisclaimers(): void {
  const navigation = useNavigation();
  const isDecided = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (!themeManager.isMirvo || isDecided.current) return;
      let isInFront = true;
      areDisclaimersHidden().then(
        (areHidden) => {
          if (!isInFront) return;
          isDecided.current = true;
          if (!areHidden) navigation.navigate('MirvoDisclaimers');
        },
        // Unknown as long as the phone's storage doesn't answer: the next visit asks again.
        () => {},
      );
      return () => {
        isInFront = false;
      };
    }, [navigation]),
  );
}

import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { themeManager } from '@/theme/themeManager';
import { areDisclaimersHidden, runOfApp } from './hiddenDisclaimers';

/** Opens the disclaimers of the Mirvo edition once in a run of the app, unless the user has hidden them. */
export function useShowMirvoDisclaimers(): void {
  const navigation = useNavigation();
  useFocusEffect(
    useCallback(() => {
      if (!themeManager.isMirvo || runOfApp.hasDecided) return;
      let isInFront = true;
      areDisclaimersHidden().then(
        (areHidden) => {
          if (!isInFront) return;
          runOfApp.hasDecided = true;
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

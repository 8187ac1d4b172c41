import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { backKey } from '@/platform/backKey';

/** The handler answers true when it took the press; then the screen stays. Only the page in front is asked. */
export const useBackHandler = (handler: () => boolean): void => {
  const navigation = useNavigation();
  useEffect(() => backKey.listen(() => navigation.isFocused() && handler()), [handler, navigation]);
};

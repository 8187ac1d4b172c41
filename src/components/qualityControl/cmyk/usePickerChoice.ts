import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { cmykPickerCallbacks } from './cmykPickerCallbacks';

/** Hands a choice to who has opened the picker, and closes it. */
export function usePickerChoice(token: string): (choice: string) => void {
  const navigation = useNavigation();
  useEffect(() => () => cmykPickerCallbacks.clear(token), [token]);
  return (choice) => {
    if (!navigation.isFocused()) return;
    cmykPickerCallbacks.get(token)?.(choice);
    navigation.goBack();
  };
}

import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect } from 'react';
import { strings } from '@/i18n/strings';
import { NavTextButton } from '@/ui/header/NavTextButton';

interface DoneOptions {
  isEditing: boolean;
  endEditing: () => void;
  /** Whether the part is complete, so that the button may lead back. */
  hasStandard: boolean;
}

/** "Done" in the header: ends typing first, then leads back. */
export function useDoneButton({ isEditing, endEditing, hasStandard }: DoneOptions): void {
  const navigation = useNavigation();
  const onPress = useEffectEvent(() => {
    if (isEditing) endEditing();
    else navigation.goBack();
  });
  const isShown = isEditing || hasStandard;
  useLayoutEffect(() => {
    const headerRight = isShown
      ? () => <NavTextButton right title={strings.buttons.done} onPress={() => onPress()} />
      : undefined;
    navigation.setOptions({ headerRight } as never);
  }, [navigation, isShown]);
}

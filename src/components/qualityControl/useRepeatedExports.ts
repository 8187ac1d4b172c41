import { useNavigation } from '@react-navigation/native';
import type { RefObject } from 'react';
import { afterwards, type ShareActionHandlers } from '@/export/shareActions/handlers';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';

/** Shows the menu again after each export, for another format. A single export would run again. */
export function useRepeatedExports(
  exports: ShareActionHandlers,
  menu: RefObject<ShareActionsHandle | null>,
): ShareActionHandlers {
  const navigation = useNavigation();
  const count = Object.values(exports).filter(Boolean).length;
  // What is written of a large job takes its time.
  const showAgain = () => {
    if (navigation.isFocused()) menu.current?.showShareActions();
  };
  return count > 1 ? afterwards(exports, showAgain) : exports;
}

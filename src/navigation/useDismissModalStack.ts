import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

/** Closes the stack that the page is in, once, and only while the page is in front. */
export function useDismissModalStack() {
  const navigation = useNavigation();
  const hasRun = useRef(false);
  return useRef(() => {
    if (hasRun.current || !navigation.isFocused()) return;
    hasRun.current = true;
    const outer = navigation.getParent();
    if (outer?.canGoBack()) outer.goBack();
    else if (navigation.canGoBack()) navigation.goBack();
  });
}

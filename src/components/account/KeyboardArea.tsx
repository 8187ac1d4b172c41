import { useHeaderHeight } from '@react-navigation/elements';
import { KeyboardAvoidingView, type ViewProps } from 'react-native';
import { host } from '@/platform/host';

/** Takes the part of the page that the keyboard leaves free. On iOS the scroll views see to that themselves. */
export function KeyboardArea(props: ViewProps) {
  const headerHeight = useHeaderHeight();
  return (
    <KeyboardAvoidingView
      {...props}
      behavior={host.os === 'ios' ? undefined : 'padding'}
      keyboardVerticalOffset={headerHeight}
    />
  );
}

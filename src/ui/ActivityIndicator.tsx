import { type ActivityIndicatorProps, ActivityIndicator as UnnamedIndicator } from 'react-native';
import { strings } from '@/i18n/strings';

/** The toolkit's circle with a name for screen readers. Hide it from them where a text beside it says the same. */
export const ActivityIndicator = (props: ActivityIndicatorProps) => (
  <UnnamedIndicator accessibilityLabel={strings.common.loading} {...props} />
);

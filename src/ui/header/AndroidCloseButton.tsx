import { strings } from '@/i18n/strings';
import { verticalScale } from '@/theme/scaling';
import { AndroidGlyphButton } from './AndroidGlyphButton';

export const AndroidCloseButton = ({ onPress }: { onPress?: () => void }) => (
  <AndroidGlyphButton
    name="close"
    size={verticalScale(16)}
    onPress={onPress}
    accessibilityLabel={strings.buttons.close}
  />
);

import FontAwesome from '@expo/vector-icons/FontAwesome';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';

/** The round mark at the end of a row that can be chosen. */
export function RadioMark({ isSelected }: { isSelected: boolean }) {
  const { content, contentSubtle } = themeProvider.colors.primary;
  return (
    <FontAwesome
      name={isSelected ? 'check-circle' : 'circle-thin'}
      size={scale(22)}
      color={isSelected ? content : contentSubtle}
    />
  );
}

/*
 * Shows a caption in capitals, or nothing when the text is missing or empty, so that no blank line
 * takes up room.
 */
import { Text } from '@/ui/text/Text';
import { averagingColors } from './averagingColors';

export const ContextLabel = ({ text }: { text?: string }) =>
  text ? (
    <Text bold textSize={12} color={averagingColors.accentOnDark}>
      {text.toUpperCase()}
    </Text>
  ) : null;

/*
 * A button as a wide row, with its title at one end and an arrow at the other. It takes the props
 * of a `TouchableOpacity` and passes them on.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface OutlineButtonProps extends TouchableOpacityProps {
  title: string;
}

/**
 * The role stands before the spread, so a caller can change it. The style is taken out and laid
 * over the box, which would otherwise be lost.
 */
export function OutlineButton({ title, style, ...props }: OutlineButtonProps) {
  const { navigation, primary, primaryButton } = themeProvider.colors;
  return (
    <TouchableOpacity
      role="button"
      {...props}
      style={[styles.box, { backgroundColor: navigation.background }, style]}
    >
      <Text medium color={primaryButton.background}>
        {title}
      </Text>
      <FontAwesome name="angle-right" size={scale(14)} color={primary.contentSubtle} />
    </TouchableOpacity>
  );
}

/**
 * The least height isn't scaled, so the button stays large enough for a finger on small screens,
 * too. A title that wraps makes it higher.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    borderRadius: 8,
    paddingHorizontal: scale(14),
    paddingVertical: verticalScale(10),
  },
});

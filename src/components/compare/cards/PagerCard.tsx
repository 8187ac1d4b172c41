import { View, type ViewProps, type ViewStyle } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';

/** What a page of a pager leaves free around its card; below there is room for the dots. */
export const colorDetailItemStyle: ViewStyle = {
  width: '100%',
  height: '100%',
  alignItems: 'center',
  justifyContent: 'center',
  padding: verticalScale(10),
  paddingBottom: verticalScale(20),
};

interface PagerCardProps extends ViewProps {
  /** An outline in place of the ground. */
  border?: boolean;
}

export function PagerCard({ border = false, style, ...props }: PagerCardProps) {
  const { card, primary } = themeProvider.colors;
  const look: ViewStyle = border
    ? { borderWidth: scale(0.25), borderColor: primary.border }
    : { backgroundColor: card.background };
  return (
    <View
      {...props}
      style={[
        {
          width: '100%',
          height: '100%',
          borderRadius: 10,
          alignItems: 'center',
          justifyContent: 'center',
        },
        look,
        style,
      ]}
    />
  );
}

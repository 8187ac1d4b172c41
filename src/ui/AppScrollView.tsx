import type { Ref } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps, StyleSheet } from 'react-native';
import { verticalScale } from '@/theme/scaling';

interface AppScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollViewInstance>;
}

export const AppScrollView = ({ contentContainerStyle, ...props }: AppScrollViewProps) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    keyboardDismissMode="on-drag"
    contentInsetAdjustmentBehavior="automatic"
    automaticallyAdjustsScrollIndicatorInsets
    automaticallyAdjustKeyboardInsets
    {...props}
    contentContainerStyle={[styles.content, contentContainerStyle]}
  />
);

const styles = StyleSheet.create({ content: { paddingBottom: verticalScale(40) } });

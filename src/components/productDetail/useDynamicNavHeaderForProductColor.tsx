/*
 * Gives the navigation header of a color's page on iOS the tint that useProductColor finds for the
 * wrapper, and puts a close button of the same tint on its left. On other platforms, or without a
 * wrapper, the effect sets nothing.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { useProductColor } from '@/app/hooks/useProductColor';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { host } from '@/platform/host';
import { CloseNavButton } from '@/ui/header/CloseNavButton';

interface NavHeaderOptions {
  showHeaderRight?: boolean;
}

/** On iOS the header lies on the banner, so its buttons take a colour that reads there. */
export function useDynamicNavHeaderForProductColor(
  wrapper?: ColorWrapper | null,
  onPress?: () => void,
  { showHeaderRight = false }: NavHeaderOptions = {},
): void {
  const navigation = useNavigation();
  const { conHex } = useProductColor(wrapper);
  const isOnBanner = host.os === 'ios' && Boolean(wrapper);
  useLayoutEffect(() => {
    if (!isOnBanner) return;
    // The explicit undefined replaces a headerRight that was set before; with showHeaderRight the
    // key is left out, which keeps it.
    navigation.setOptions({
      headerTintColor: conHex,
      headerLeft: () => <CloseNavButton tintColor={conHex} onPress={onPress} />,
      ...(!showHeaderRight && { headerRight: undefined }),
    });
  }, [navigation, isOnBanner, conHex, onPress, showHeaderRight]);
}

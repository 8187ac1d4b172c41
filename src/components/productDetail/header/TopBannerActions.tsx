/*
 * Offers quick actions for a color on its banner, in a form that depends on the edition. Kelvor
 * gets none, Pelmont two text buttons for sharing and finding a store, and the others icons for
 * sharing and saving. Sharing first passes an account check and then opens a menu that the
 * caller's ref points to.
 */
import { useNavigation } from '@react-navigation/native';
import type { RefObject } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { useProductColor } from '@/app/hooks/useProductColor';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { SavedProductIcon } from '@/components/productViews/SavedProductIcon';
import { useIsSaved } from '@/datastore/hooks/useIsSaved';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { themeManager } from '@/theme/themeManager';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { pressedState } from '@/ui/pressedState';
import { requireAccount } from '../actions/requireAccount';
import { ShareProductIcon } from '../actions/ShareProductIcon';
import { useProductHandleSave } from '../actions/useProductHandleSave';
import { PelmontShareFindButtons } from './PelmontShareFindButtons';

interface TopBannerActionsProps {
  wrapper: ColorWrapper;
  /**
   * While it is missing or empty, a press on share opens no menu, but the account check still
   * runs.
   */
  shareMenuRef?: RefObject<ShareActionsHandle | null>;
  /**
   * Placed after the row style. The row sets no vertical position, so the caller gives it here,
   * such as the bottom that the collapsing banner passes.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

/** The quickest ways to share and save a colour, upon its banner. */
export function TopBannerActions({ wrapper, shareMenuRef, containerStyle }: TopBannerActionsProps) {
  // The hooks stand before the returns of the editions, so that they run in the same order on each
  // render.
  const navigation = useNavigation();
  const { conHex } = useProductColor(wrapper);
  const isSaved = useIsSaved(wrapper);
  const save = useProductHandleSave(wrapper, { eventName: 'ProductActions-QuickSave' });
  const { palettes, products, user_profile } = strings;
  // Both forms of the share button use this. The menu opens only if requireAccount gives a true
  // answer; its argument is the text about creating an account to share.
  const share = () => {
    if (requireAccount(user_profile.create_account_to_share)) shareMenuRef?.current?.showShareActions();
  };

  if (themeManager.isKelvor) return null;
  if (themeManager.isPelmont) {
    return (
      <PelmontShareFindButtons
        color={conHex}
        onShare={share}
        onFindStore={() => navigation.navigate('POStoreFinder')}
        containerStyle={containerStyle}
      />
    );
  }
  // Users with Trismere access see no share icon, while the save icon stays for them. isSaved both
  // fills that icon and sets the state of its button.
  return (
    <View style={[styles.row, containerStyle]}>
      {!CurrentUser.hasTrismereFeatureAccess() && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={palettes.share_palette}
          hitSlop={scale(8)}
          onPress={share}
        >
          <ShareProductIcon size={scale(30)} color={conHex} />
        </TouchableOpacity>
      )}
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={products.save_to_folder}
        {...pressedState(isSaved)}
        hitSlop={scale(8)}
        onPress={save}
      >
        <SavedProductIcon filled={isSaved} size={scale(28)} color={conHex} />
      </TouchableOpacity>
    </View>
  );
}

/**
 * Being absolute, the row takes no room in the banner; RoomForActions in the header keeps a blank
 * line free for it.
 */
const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    right: scale(12),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(20),
  },
});

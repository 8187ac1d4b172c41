/*
 * Shows which package is active and lets the user switch to another. CategorySelector and
 * CategorySection draw the same row in two sizes. Neither row holds the open state: the owner
 * passes showCategories, which only turns the arrow, and gets onPress back. Categories lists what
 * otherCategoryPackages leaves, and a press there goes through activatePackage, which restarts the
 * app at the auth check once the new package is set.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet, View } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { useProductSubscription } from '@/app/hooks/useProductSubscription';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { PackagePreview } from '@/ui/PackagePreview';
import { Text } from '@/ui/text/Text';
import { activatePackage, displayName, otherCategoryPackages } from './categoryPackages';

interface CategoryRowProps {
  onPress: () => void;
  /** The list below the row is open. */
  showCategories: boolean;
}

const CategoryRow = ({ onPress, showCategories, isLarge }: CategoryRowProps & { isLarge: boolean }) => {
  // Without an active package the name is left out, while the heading and the arrow stay, so the
  // row can still be pressed.
  const active = useProductSubscription();
  const subtle = themeProvider.colors.primary.contentSubtle;
  return (
    <Pressable
      accessibilityRole="button"
      aria-expanded={showCategories}
      onPress={onPress}
      style={[styles.row, isLarge && styles.largeRow]}
    >
      <Text primary bold huge={isLarge} large={!isLarge}>
        {strings.products.category}
      </Text>
      <View style={styles.choice}>
        {active && (
          <Text large numberOfLines={1} color={subtle} style={styles.name}>
            {displayName(active)}
          </Text>
        )}
        <FontAwesome name={showCategories ? 'angle-up' : 'angle-down'} size={scale(20)} color={subtle} />
      </View>
    </Pressable>
  );
};

/** The active package on the filters page, where another can be chosen. */
export const CategorySelector = (props: CategoryRowProps) => <CategoryRow {...props} isLarge />;

/** The active package above a selection of brands. */
export const CategorySection = (props: CategoryRowProps) => <CategoryRow {...props} isLarge={false} />;

/**
 * Packages of this one brand are listed without a picture; those of the other brands show theirs.
 */
export const showsPackagePicture = ({ brand_id }: ProductSubscription): boolean =>
  brand_id !== themeManager.colorZephorBrandID;

/**
 * The reset of the navigation is handed over as a callback, because it may run only after the
 * switch has succeeded. When the switch fails, the page stays as it is.
 */
export const CategoryItem = ({ sub }: { sub: ProductSubscription }) => (
  <PackagePreview
    hideDisclosure
    packageInfo={sub}
    showImage={showsPackagePicture(sub)}
    onPress={() => activatePackage(sub, navigationService.resetToAuthCheckScreen)}
  />
);

export function Categories() {
  // The list is worked out from this user on each render. The active package is missing from it,
  // and of several packages with the same name, ignoring case and outer spaces, the first one
  // stands.
  const user = useCurrentUser();
  return (
    <View style={styles.list}>
      {otherCategoryPackages(user).map((sub) => (
        <CategoryItem key={sub.package_id} sub={sub} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scale(12),
    minHeight: verticalScale(44),
    paddingHorizontal: scale(12),
  },
  largeRow: { paddingHorizontal: scale(16), marginBottom: verticalScale(8) },
  choice: { flexDirection: 'row', alignItems: 'center', gap: scale(8), flexShrink: 1 },
  name: { flexShrink: 1 },
  list: { gap: verticalScale(10), paddingHorizontal: scale(16), paddingBottom: verticalScale(110) },
});

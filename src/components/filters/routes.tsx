/*
 * Declares the parameters and headers of the filter pages. The Filters route is a stack of its
 * own, holding the filters page, the detail of one key, the category and the choice of a package,
 * while the brand selection lies beside it. Header buttons don't act themselves: they call
 * handlers that are found in the route's parameters, such as handleClear and handleDone.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { selectSubscription } from '@/components/account/routes';
import { strings } from '@/i18n/strings';
import { closeButtonAtLeft, none, plain } from '@/navigation/headers';
import { callParam, nestedStack, paramsOf, type Routes } from '@/navigation/route';
import { NavCheckButton } from '@/ui/header/NavCheckButton';
import { NavTextButton } from '@/ui/header/NavTextButton';
import { BrandSelectionScreen } from './brands/BrandSelectionScreen';
import { FilterKeyDetailScreen } from './FilterKeyDetailScreen';
import { FiltersPage } from './FiltersPage';
import { CategoryDetailScreen } from './packages/CategoryDetailScreen';

/**
 * Merges these entries into the app-wide RouteParams, so that navigating to them is type-checked.
 * The nested stack takes its detail entries from the same interface by Pick, which keeps both in
 * step.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Filters:
      | NavigatorScreenParams<
          { Filters: { filterContext: string } } & Pick<RouteParams, 'FilterKeyDetail' | 'CategoryDetail'>
        >
      | undefined;
    FilterKeyDetail: {
      filterKey: string;
      availableFilters: FilterDescriptor[];
      selectedFilters: FilterDescriptor[];
      selectedBrandNames: string[];
    };
    CategoryDetail: undefined;
    BrandSelectionScreen: undefined;
  }
}

/** "color_family_name" → "Color family_name": filter keys come from the libraries. */
function filterTitle(filterKey = ''): string {
  // With a string as its pattern, replace changes the first underscore only.
  const words = filterKey.replace('_', ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
}

export const filterRoutes: Routes = {
  Filters: {
    screen: nestedStack({
      Filters: {
        screen: FiltersPage,
        options: plain(
          () => strings.page_titles.filters,
          (props) => ({
            ...closeButtonAtLeft,
            headerRight: paramsOf(props).handleClear
              ? () => (
                  <NavTextButton
                    right
                    title={strings.buttons.clear}
                    onPress={() => callParam(props, 'handleClear')}
                  />
                )
              : undefined,
          }),
        ),
      },
      FilterKeyDetail: {
        screen: FilterKeyDetailScreen,
        options: plain((props) => filterTitle(paramsOf(props).filterKey as string | undefined)),
      },
      CategoryDetail: { screen: CategoryDetailScreen, options: plain(() => strings.products.category) },
      SelectSubscription: selectSubscription,
    }),
    options: none,
  },
  BrandSelectionScreen: {
    screen: BrandSelectionScreen,
    options: plain(
      () => strings.page_titles.select_brands,
      (props) => ({
        // Both lines are needed to leave the left side empty: one clears the header's own content
        // there, the other hides the native back button. The check button is then the header's
        // only way out.
        headerLeft: () => null,
        headerBackVisible: false,
        headerRight: () => <NavCheckButton onPress={() => callParam(props, 'handleDone')} />,
      }),
    ),
  },
};

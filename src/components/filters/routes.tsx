import type { NavigatorScreenParams } from '@react-navigation/native';
import { selectSubscription } from '@/components/account/routes';
import { strings } from '@/i18n/strings';
import { coming } from '@/navigation/comingPages';
import { closeButtonAtLeft, none, plain } from '@/navigation/headers';
import { callParam, nestedStack, paramsOf, type Routes } from '@/navigation/route';
import { NavCheckButton } from '@/ui/header/NavCheckButton';
import { NavTextButton } from '@/ui/header/NavTextButton';
import { BrandSelectionScreen } from './BrandSelectionScreen';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Filters:
      | NavigatorScreenParams<
          { Filters: UnsettledParams } & Pick<RouteParams, 'FilterKeyDetail' | 'CategoryDetail'>
        >
      | undefined;
    FilterKeyDetail: UnsettledParams;
    CategoryDetail: UnsettledParams;
    BrandSelectionScreen: undefined;
  }
}

/** "color_family_name" → "Color family_name": filter keys come from the libraries. */
function filterTitle(filterKey = ''): string {
  const words = filterKey.replace('_', ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
}

/** Also stands above the detail page of a product. */
export const filtersPage = coming('Filters');

export const filterRoutes: Routes = {
  Filters: {
    screen: nestedStack({
      Filters: {
        screen: filtersPage,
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
        screen: coming('FilterKeyDetail'),
        options: plain((props) => filterTitle(paramsOf(props).filterKey as string | undefined)),
      },
      CategoryDetail: { screen: coming('CategoryDetail'), options: plain(() => strings.products.category) },
      SelectSubscription: selectSubscription,
    }),
    options: none,
  },
  BrandSelectionScreen: {
    screen: BrandSelectionScreen,
    options: plain(
      () => strings.page_titles.select_brands,
      (props) => ({
        headerLeft: () => null,
        headerBackVisible: false,
        headerRight: () => <NavCheckButton onPress={() => callParam(props, 'handleDone')} />,
      }),
    ),
  },
};

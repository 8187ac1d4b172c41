/*
 * Declares the screens for products, saved colours and their pictures, along with the params they
 * take. productDetailRoutes holds two nested stacks and the picture screen beside them, while
 * paletteItemRoutes offers a saved colour as a plain page for use in another stack. The same
 * productDetailPush entry serves all of these, so a product opened from another page has the same
 * header everywhere.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import { FiltersPage } from '@/components/filters/FiltersPage';
import { savedSteelRoutes, steelRoutes } from '@/components/partners/routes';
import type { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { close, closeButtonAtLeft, coversScreen, none, plain, seeThrough } from '@/navigation/headers';
import { NavBarRightButtons } from '@/navigation/NavBarRightButtons';
import {
  type HeaderOptions,
  nestedStack,
  paramsOf,
  type RouteEntry,
  type Routes,
  type ScreenProps,
} from '@/navigation/route';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { themeManager } from '@/theme/themeManager';
import { ImageScreen } from './image/ImageScreen';
import { PaletteItemPage } from './PaletteItemPage';
import { ProductDetailsScreen } from './ProductDetailsScreen';

/** A product of the current search by its id, or a colour as it is. */
interface ProductDetailParams {
  productId?: string;
  standardWrapper?: ColorWrapper;
  sampleWrapper?: ColorWrapper;
  delta_e?: number;
  searchResult?: ProductSearchResult;
  title?: string;
}

interface PaletteItemParams {
  paletteItem: PaletteItem;
  palette?: Palette;
  title?: string;
}

/**
 * TypeScript merges these names into the RouteParams of that module, which keeps the params typed
 * next to the routes that use them.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ProductDetail: StackOf<'ProductDetailMain' | 'ProductDetailPush'>;
    ProductDetailMain: ProductDetailParams;
    ProductDetailPush: ProductDetailParams;
    ImageScreen: { imageURI: string };
    Filts: { filterContext: string };
    PaletteItemDetailModal: StackOf<'MainDetailPage' | 'PalSampleRequest' | 'PalVostrel'>;
    PaletteItemDetail: PaletteItemParams;
    MainDetailPage: PaletteItemParams;
  }
}

/**
 * The tint of the header is handed on, so the button matches the rest of it.
 */
const menuButton: HeaderOptions = {
  headerRight: ({ tintColor }) => <NavBarRightButtons menu tintColor={tintColor} />,
};

/**
 * The title is a function, so strings is read when it is called and not while this module loads.
 */
const productDetailPush: RouteEntry = {
  screen: ProductDetailsScreen,
  options: plain(() => strings.products.details_section_header, menuButton),
};

/** Whether the saved colour that this stack begins with shows as a picture. */
function showsPicture(props: ScreenProps): boolean {
  // The params of the stack hold those of its inner screen one level down, as in { screen, params:
  // { paletteItem } }. If the inner ones are missing, the empty object stands in and the answer is
  // false.
  const { paletteItem } = (paramsOf(props).params ?? {}) as Partial<PaletteItemParams>;
  // A plain object would have no hasImage to call, so the class is checked first.
  return paletteItem instanceof PaletteItem && paletteItem.hasImage();
}

/** A saved colour above its folder, with what it leads to. */
export const paletteItemRoutes: Routes = {
  ProductDetailPush: productDetailPush,
  PaletteItemDetail: {
    screen: PaletteItemPage,
    options: plain('', { ...closeButtonAtLeft, ...menuButton, ...seeThrough }),
  },
};

/**
 * This table is built once, when the module loads. The check of isPelmont below is therefore made
 * at that moment, and a later change of edition would not add or remove the menu button.
 */
export const productDetailRoutes: Routes = {
  ProductDetail: {
    screen: nestedStack({
      ProductDetailMain: {
        screen: productDetailPush.screen,
        options: close(() => strings.products.details_section_header, {
          ...(!themeManager.isPelmont && menuButton),
          ...seeThrough,
        }),
      },
      ProductDetailPush: productDetailPush,
      Filts: { screen: FiltersPage, options: plain(() => strings.page_titles.filters) },
      ...steelRoutes,
    }),
    options: none,
  },
  PaletteItemDetailModal: {
    screen: nestedStack({
      MainDetailPage: {
        screen: PaletteItemPage,
        options: close(() => strings.page_titles.saved_colors, { ...menuButton, ...seeThrough }),
      },
      ProductDetailPush: productDetailPush,
      ...savedSteelRoutes,
    }),
    // A function, as the answer depends on the saved colour in the params. Spreading false adds
    // nothing, so a paint keeps the default presentation, while a photo gets coversScreen.
    options: (props) => ({ headerShown: false, ...(showsPicture(props) && coversScreen) }),
  },
  // Above the stacks that lead to it: on iPhones a page that covers the screen would outlive the stack that it is in.
  ImageScreen: { screen: ImageScreen, options: close('Image', coversScreen) },
};

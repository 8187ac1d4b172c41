import { paletteItemRoutes, productDetailPush } from '@/components/productDetail/routes';
import { strings } from '@/i18n/strings';
import { coming } from '@/navigation/comingPages';
import { cancel, close, none, opaque, searchButton, withMenu } from '@/navigation/headers';
import { type HeaderOptions, nestedStack, paramsOf, type Routes, type ScreenProps } from '@/navigation/route';
import { themeProvider } from '@/theme/themeManager';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Palettes: undefined;
    SinglePalette: UnsettledParams;
    SinglePaletteScreen: StackOf<'SinglePalette' | 'PaletteItemDetail' | 'ProductDetailPush'>;
    SaveToExistingPalette: UnsettledParams;
    RenameOrCreateFolder: UnsettledParams;
    RenameOrCreatePaletteItem: UnsettledParams;
    SharedPalettePreview: StackOf<'SharedPreview'>;
    SharedItemPreview: StackOf<'SharedPreview'>;
    SharedPreview: { paletteID?: string; itemID?: string };
  }
}

/** A text in the parameter "title" wins by itself; a component takes the title's place. */
function ownTitleComponent(props: ScreenProps): HeaderOptions {
  const { title } = paramsOf(props);
  return typeof title === 'function' ? { headerTitle: title as HeaderOptions['headerTitle'] } : {};
}

export const PalettesStack = nestedStack({
  Palettes: {
    screen: coming('Palettes'),
    options: withMenu(themeProvider.views.PalettesPageHeader, searchButton),
  },
});

const inOwnStack = { presentation: 'modal' } as const;

export const paletteRoutes: Routes = {
  SinglePaletteScreen: {
    screen: nestedStack({
      SinglePalette: {
        screen: coming('SinglePalette'),
        options: close(() => strings.page_titles.saved_colors),
      },
      ...paletteItemRoutes,
      ProductDetailPush: productDetailPush,
    }),
    options: none,
  },
  SaveToExistingPalette: {
    screen: coming('SaveToExistingPalette'),
    options: close(() => strings.products.save_to_folder, { ...searchButton, presentation: 'pageSheet' }),
  },
  RenameOrCreateFolder: {
    screen: coming('RenameOrCreateFolder'),
    options: cancel(() => strings.palettes.edit_saved_folder, ownTitleComponent),
  },
  RenameOrCreatePaletteItem: {
    screen: coming('RenameOrCreatePaletteItem'),
    options: cancel(() => strings.buttons.edit, { ...opaque(), headerShadowVisible: false }),
  },
  SharedPalettePreview: {
    screen: nestedStack(
      {
        SharedPreview: {
          screen: coming('SharedPalettePreview'),
          options: close(() => strings.palettes.shared_palette),
        },
      },
      inOwnStack,
    ),
    options: none,
  },
  SharedItemPreview: {
    screen: nestedStack(
      { SharedPreview: { screen: coming('SharedItemPreview'), options: close('Shared Item') } },
      inOwnStack,
    ),
    options: none,
  },
};

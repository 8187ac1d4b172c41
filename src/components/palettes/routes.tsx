/*
 * Registers the palette pages with the navigator: one stack for browsing folders and a table of
 * pages that open on their own. The declaration at the top gives each route name its parameters,
 * which the screens then read and the callers must supply. Some pages appear twice under different
 * headers, and entries that hold a nested stack leave the header to the screens inside it.
 */
import { paletteItemRoutes } from '@/components/productDetail/routes';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { cancel, close, none, opaque, plain, searchButton, withMenu } from '@/navigation/headers';
import { NavBarRightButtons } from '@/navigation/NavBarRightButtons';
import { nestedStack, paramsOf, type Routes, type ScreenProps } from '@/navigation/route';
import { themeProvider } from '@/theme/themeManager';
import { EditNameAndNotesScreen } from './details/EditNameAndNotesScreen';
import { SinglePaletteScreen } from './folder/SinglePaletteScreen';
import { PalettesListPage } from './list/PalettesListPage';
import { SaveToPalettePage } from './saving/SaveToPalettePage';
import type { SavePaletteItemOperation } from './saving/savePaletteItem';
import { SharedItemPreview } from './shared/SharedItemPreview';
import { SharedPalettePreview } from './shared/SharedPalettePreview';

/**
 * Merges these names into the app-wide RouteParams interface, so that a navigate call elsewhere,
 * such as the one to 'RenameOrCreateFolder', is checked against them.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Palettes: undefined;
    SinglePalette: { palette: Palette; paletteItems?: PaletteItem[] };
    /**
     * A stack is opened by naming the inner screen and its parameters: { screen: 'SinglePalette',
     * params: { palette } }.
     */
    SinglePaletteScreen: StackOf<'SinglePalette' | 'PaletteItemDetail' | 'ProductDetailPush'>;
    SaveToExistingPalette: {
      paletteItem: PaletteItem;
      operation?: SavePaletteItemOperation;
      /** Runs when the page closes after a save. */
      onComplete?: () => void;
    };
    RenameOrCreateFolder: {
      palette: Palette;
      isCreating?: boolean;
      /**
       * The result is unknown on purpose of the type: a handler may return a promise, as the one
       * for a new folder does, and has to deal with its own failures.
       */
      onSubmit?: (palette: Palette) => unknown;
    };
    RenameOrCreatePaletteItem: { paletteItem: PaletteItem };
    SharedPalettePreview: StackOf<'SharedPreview'>;
    SharedItemPreview: StackOf<'SharedPreview'>;
    /**
     * Shared by two stacks that use the same inner name for different screens. Both ids are
     * optional because one type serves both.
     */
    SharedPreview: { paletteID?: string; itemID?: string };
  }
}

/**
 * Without isCreating the page counts as an edit of an existing folder and gets that title.
 */
const folderTitle = (props: ScreenProps) =>
  paramsOf(props).isCreating ? strings.palettes.new_palette : strings.palettes.edit_saved_folder;

const menuButton = { headerRight: () => <NavBarRightButtons menu /> };

/**
 * The folder opens here on top of the list, with a plain header. The same screen in paletteRoutes
 * has a close button instead, because it is opened there from other pages.
 */
export const PalettesStack = nestedStack({
  Palettes: {
    screen: PalettesListPage,
    // withMenu returns a function of the screen's props, so it is called at once and its result
    // spread. The title comes after the spread and therefore wins over one from withMenu.
    options: (props) => ({
      ...withMenu(themeProvider.views.PalettesPageHeader, searchButton)(props),
      // Read out for the back button of a folder.
      title: strings.page_titles.saved_colors,
    }),
  },
  SinglePalette: {
    screen: SinglePaletteScreen,
    options: plain(() => strings.page_titles.saved_colors, menuButton),
  },
});

/**
 * Without "as const" the value would widen to string and no longer fit the presentation option.
 */
const inOwnStack = { presentation: 'modal' } as const;

/**
 * Pages reached from anywhere in the app. Where a stack is nested, the outer entry takes `none`
 * and each inner screen brings its own header options.
 */
export const paletteRoutes: Routes = {
  SinglePaletteScreen: {
    screen: nestedStack({
      SinglePalette: {
        screen: SinglePaletteScreen,
        options: close(() => strings.page_titles.saved_colors, menuButton),
      },
      ...paletteItemRoutes,
    }),
    options: none,
  },
  SaveToExistingPalette: {
    screen: SaveToPalettePage,
    options: close(() => strings.products.save_to_folder, { ...searchButton, presentation: 'pageSheet' }),
  },
  RenameOrCreateFolder: {
    screen: EditNameAndNotesScreen,
    options: cancel(folderTitle),
  },
  RenameOrCreatePaletteItem: {
    screen: EditNameAndNotesScreen,
    options: cancel(() => strings.buttons.edit, { ...opaque(), headerShadowVisible: false }),
  },
  SharedPalettePreview: {
    screen: nestedStack(
      {
        SharedPreview: {
          screen: SharedPalettePreview,
          options: close(() => strings.palettes.shared_palette),
        },
      },
      inOwnStack,
    ),
    options: none,
  },
  SharedItemPreview: {
    screen: nestedStack(
      { SharedPreview: { screen: SharedItemPreview, options: close('Shared Item') } },
      inOwnStack,
    ),
    options: none,
  },
};

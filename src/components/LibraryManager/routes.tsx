import type { NavigatorScreenParams } from '@react-navigation/native';
import { strings } from '@/i18n/strings';
import { coming } from '@/navigation/comingPages';
import { close, none } from '@/navigation/headers';
import { nestedStack, type Routes } from '@/navigation/route';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    LibraryManager: NavigatorScreenParams<{ LibraryManager: undefined }> | undefined;
  }
}

export const libraryManagerRoutes: Routes = {
  LibraryManager: {
    screen: nestedStack({
      LibraryManager: {
        screen: coming('LibraryManager'),
        options: close(() => strings.page_titles.library_manager),
      },
    }),
    options: none,
  },
};

import { strings } from '@/i18n/strings';
import { coming } from '@/navigation/comingPages';
import { close, none } from '@/navigation/headers';
import { nestedStack, type Routes } from '@/navigation/route';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Connect: StackOf<'ConnectScreen'>;
    ConnectScreen: undefined;
  }
}

export const connectionRoutes: Routes = {
  Connect: {
    screen: nestedStack({
      ConnectScreen: {
        screen: coming('ConnectScreen'),
        options: close(() => strings.color_sensor.get_connected),
      },
    }),
    options: none,
  },
};

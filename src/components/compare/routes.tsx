import { qualityControlRoutes } from '@/components/qualityControl/routes';
import { strings } from '@/i18n/strings';
import { coming } from '@/navigation/comingPages';
import { close, opaque, withMenu } from '@/navigation/headers';
import { nestedStack, type RouteEntry, type Routes } from '@/navigation/route';
import { themeProvider } from '@/theme/themeManager';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Compare: UnsettledParams;
    Inspect: undefined;
    CompareDetails: UnsettledParams;
    InspectModal: UnsettledParams;
    MirvoDisclaimers: undefined;
  }
}

const { ComparePageHeader } = themeProvider.views;

const compare: RouteEntry = { screen: coming('Compare'), options: withMenu(ComparePageHeader) };

/** With quality control beside the comparison. */
export const CompareStackNavigator = nestedStack({ Compare: compare, ...qualityControlRoutes });

export const InspectStackNavigator = nestedStack({ Inspect: compare });

export const compareRoutes: Routes = {
  CompareDetails: {
    screen: coming('CompareDetails'),
    options: close(
      () => strings.products.details_section_header,
      opaque(themeProvider.colors.card.background),
    ),
  },
  InspectModal: {
    screen: coming('InspectModal'),
    options: close('Compare', { ...opaque(), headerTitle: () => <ComparePageHeader /> }),
  },
  MirvoDisclaimers: { screen: coming('MirvoDisclaimers'), options: close('Important Disclaimers') },
};

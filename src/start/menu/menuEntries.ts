/*
 * Builds the entries of the side menu from the user, the state of the instrument and the flags of
 * the edition. The candidates are written out in the order of display, each behind its condition,
 * and those that come out false or undefined are dropped at the end. An entry is a route target as
 * well, so a press can hand it to the navigation as it is. Nothing is stored here: a change shows
 * when the list is built again.
 */
import type { ImageSourcePropType } from 'react-native';
import type { CurrentUser } from '@/account/CurrentUser';
import { ConnectionState } from '@/app/state/ConnectionState';
import type { DeviceState } from '@/app/state/slices/device';
import { strings } from '@/i18n/strings';
import type { RouteTarget } from '@/navigation/RouteParams';
import { Brands, Icons, Misc } from '@/res/Images';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ColorSensorSource } from '@/ui/icons/ColorSensorSource';

/** What a menu entry depends on, besides the edition. */
export interface MenuSituation {
  user: typeof CurrentUser;
  /**
   * Names just the fields that are read. The hook that feeds this selects the same three, and one
   * more would make the menu render on its changes too.
   */
  device: Pick<DeviceState, 'connectionState' | 'connectedDeviceInfo' | 'lastConnectedDevice'>;
}

export type MenuEntry = RouteTarget & {
  title: string;
  /** None where a glyph or the battery stands instead. */
  icon?: ImageSourcePropType;
  glyph?: 'battery' | 'warning';
  /** Visits of some entries are not counted. */
  isUncounted?: boolean;
};

/**
 * Compared exactly with the model text, including case.
 */
const tileTesterInstruments = ['color_zephor_2', 'color_zephor_pro', 'brantix'];

/** Some instruments tell their model as a text, others as a record. */
const modelText = (model: unknown): string | undefined =>
  typeof model === 'string' ? model : (model as { name?: string } | undefined)?.name;

/**
 * One title with two targets: a ready instrument shows its battery and leads to DeviceReady, while
 * one that is only remembered shows the picture of its model and leads to Connect. With neither,
 * the result is undefined and the entry is dropped.
 */
function manageDevice({ device }: MenuSituation): MenuEntry | undefined {
  const title = strings.page_titles.manage_device;
  if (device.connectionState.currentState === ConnectionState.DEVICE_READY) {
    return { title, glyph: 'battery', routeName: 'DeviceReady' };
  }
  const known = device.lastConnectedDevice;
  return known ? { title, icon: ColorSensorSource(modelText(known.model)), routeName: 'Connect' } : undefined;
}

function isTileTester({ user, device }: MenuSituation): boolean {
  // Without an instrument or a model name the text matches nothing in the list, so the entry stays
  // away.
  const type = modelText(device.connectedDeviceInfo?.model) ?? '';
  return (
    device.connectionState.isConnectedAndReady &&
    tileTesterInstruments.includes(type) &&
    user.isCalibrationTester
  );
}

/** The entries of the side menu from the top; each one shows under its own condition. */
export function menuEntries(situation: MenuSituation): MenuEntry[] {
  const { user } = situation;
  const { isBrantix, isDaxmoor, isMirvo, disableInspirations, shouldEnableQCFeatures } = themeManager;
  const { options } = themeProvider;
  const isKnown = !user.isAnonymous;
  const { page_titles, inspection, settings } = strings;

  // The two histories share a route and differ in their params. An anonymous user gets the scan
  // history only in the Daxmoor edition, and the inspection history never. For libraryManager any
  // value but undefined counts as set, even an empty object.
  const entries: (MenuEntry | false | undefined)[] = [
    shouldEnableQCFeatures && {
      title: 'QC Jobs',
      icon: Icons.compare,
      routeName: 'Main',
      params: { screen: 'compare', params: { screen: 'QualityControl' } },
      isUncounted: true,
    },
    (isBrantix || user.hasOrvikNotationAccess()) && {
      title: page_titles.orvik_navigator,
      icon: Brands.orvik.logo,
      routeName: 'OrvikNavigator',
    },
    isTileTester(situation) && {
      title: page_titles.internal_calibration_tile,
      icon: Icons.compare,
      routeName: 'InternalCalibrationTileTester',
    },
    options.enableBrowseColors && {
      title: 'Browse Colours',
      icon: Icons.colorMatch,
      routeName: 'BrowseColors',
    },
    (isKnown || isDaxmoor) && {
      title: inspection.scan_history,
      icon: Icons.scanHistory,
      routeName: 'ScanHistory',
      params: { historyScreenMode: 'scanHistory' },
    },
    isKnown &&
      !isDaxmoor &&
      options.history?.useSeparateHistoryPages && {
        title: inspection.inspect_history,
        icon: Icons.compare,
        routeName: 'ScanHistory',
        params: { historyScreenMode: 'inspectionHistory' },
      },
    user.hasInspirations &&
      !disableInspirations && { title: page_titles.inspirations, icon: Icons.dudurur, routeName: 'Dudurur' },
    manageDevice(situation),
    isKnown &&
      options.libraryManager !== undefined && {
        title: page_titles.library_manager,
        icon: Icons.brantixLine,
        routeName: 'LibraryManager',
      },
    user.hasChromaCheckerAccess && {
      title: 'ChromaChecker',
      icon: Misc.chromaCheckerIcon,
      routeName: 'ChromaChecker',
    },
    { title: settings.settings, icon: Icons.settings, routeName: 'Settings' },
    isMirvo && { title: 'Disclaimers', glyph: 'warning', routeName: 'MirvoDisclaimers' },
    { title: page_titles.help, icon: Icons.support, routeName: 'Help' },
  ];
  // The type predicate tells TypeScript that only entries remain; the filter keeps their order.
  return entries.filter((entry): entry is MenuEntry => Boolean(entry));
}

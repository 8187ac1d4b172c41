/*
 * Holds one color reading at a time and hands it to a browser search. The instrument's button and
 * the on-screen one run the same handlers, which keep a finished scan, show it and track whether a
 * scan is running. A reading can also come in through the route's params, and whichever arrived
 * last is shown. Until there is one, the page shows a hint and the search button stays disabled.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AlertManager } from '@/app/alerts/AlertManager';
import { useDeviceReady } from '@/app/hooks/useDeviceReady';
import type { ColorReading } from '@/color/ColorReading';
import { readoutText } from '@/color/readout/readoutText';
import { DeviceGraphic } from '@/components/scanning/DeviceGraphic';
import { ScanButtonWithIcon } from '@/components/scanning/ScanButtonWithIcon';
import { keepScan } from '@/datastore/keepScan';
import { strings } from '@/i18n/strings';
import {
  type DeviceButtonScanningProps,
  withDeviceButtonScanning,
} from '@/instrument/withDeviceButtonScanning';
import type { RouteParams } from '@/navigation/RouteParams';
import { useColorMatchActive } from '@/search/hooks/useColorMatchActive';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { useColorReadout } from '@/ui/color/useColorReadout';
import { useTransparentHeaderInset } from '@/ui/header/useTransparentHeaderInset';
import { getShadowedCardStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';
import { performDaxmoorSearch } from './performDaxmoorSearch';

/** Scans a coating and looks it up at the partner's. */
export const DaxmoorScanPage = withDeviceButtonScanning(function DaxmoorScanPage({
  registerDeviceButtonListener,
}: DeviceButtonScanningProps) {
  const { bottom } = useSafeAreaInsets();
  const { paddingTop } = useTransparentHeaderInset(verticalScale(16));
  const [isScanning, setScanning] = useState(false);
  const [reading, setReading] = useReadingOfRoute();
  useColorMatchActive();

  // Shared by both triggers, so a scan started on the instrument also drives the on-screen
  // button's loading state. Result and error must each clear isScanning, or that button would go
  // on loading.
  const scanSteps = {
    onScanStarted: () => setScanning(true),
    onScan(scanned: ColorReading) {
      keepScan(scanned);
      setReading(scanned);
      setScanning(false);
    },
    // The reading from before the failed scan stays on the page and can still be searched.
    onScanError: () => setScanning(false),
  };
  // Without a dependency array each render registers its own handlers. If the registration returns
  // a function, React calls it as cleanup before the next one and on unmount.
  useEffect(() => registerDeviceButtonListener(scanSteps));

  return (
    <View
      style={[
        styles.page,
        {
          backgroundColor: themeProvider.colors.primary.background,
          paddingTop,
          paddingBottom: Math.max(bottom, scale(16)),
        },
      ]}
    >
      {reading ? <ScannedColor reading={reading} /> : <Invitation />}
      <SearchButton reading={reading} />
      <ScanButtonWithIcon {...scanSteps} loading={isScanning} height={verticalScale(56)} />
    </View>
  );
});

/** The last scan, or the one that the user has chosen in the history since. */
function useReadingOfRoute() {
  const params = useRoute().params as RouteParams['Daxmoor'];
  const [seenParams, setSeenParams] = useState<typeof params>();
  const [reading, setReading] = useState<ColorReading>();
  // Takes over new params during render, so the old reading is not drawn first. The comparison is
  // by identity, and recording the params keeps this from repeating: the history hands over scan
  // A, a new scan B replaces it, and later renders with the same params leave B alone. Params
  // without a scan keep the current reading.
  if (params !== seenParams) {
    setSeenParams(params);
    if (params?.scan) setReading(params.scan.colorReading);
  }
  return [reading, setReading] as const;
}

/**
 * Converts under the same illuminant and observer that performDaxmoorSearch sends, so the card
 * shows the color that is searched for.
 */
function ScannedColor({ reading }: { reading: ColorReading }) {
  const { rows } = useColorReadout(reading);
  return (
    <View
      role="img"
      aria-label={`${strings.color_sensor.color_scan_title}, ${readoutText(rows)}`}
      style={[getShadowedCardStyle(), styles.card, { backgroundColor: reading.hex('D65', 'TEN_DEGREE') }]}
    />
  );
}

function Invitation() {
  // The hook stands in a condition but runs on each render; it must stay ahead of any return.
  if (useDeviceReady()) {
    return (
      <View style={styles.ready}>
        <Text center primary textSize={themeProvider.textSizes.massive_plus}>
          Ready to scan
        </Text>
      </View>
    );
  }
  return (
    <>
      <DeviceGraphic />
      <Text large center primary>
        {strings.color_sensor.device_hint_connection}
      </Text>
    </>
  );
}

function SearchButton({ reading }: { reading?: ColorReading }) {
  const [isSearching, setSearching] = useState(false);
  const { primary, primaryButton } = themeProvider.colors;
  const color = reading ? primaryButton.contentImportant : primary.contentSubtle;

  // Catches failures itself, which is why onPress can drop the promise. The loading state ends
  // after success and failure alike.
  async function search(searched: ColorReading) {
    setSearching(true);
    try {
      await performDaxmoorSearch(searched);
    } catch {
      AlertManager.showAlert('Error', 'Failed to search Daxmoor', [{ text: strings.buttons.ok }]);
    }
    setSearching(false);
  }

  return (
    <SolidButton
      outline
      color={color}
      textColor={color}
      loading={isSearching}
      disabled={!reading || isSearching}
      onPress={() => reading && void search(reading)}
      style={[styles.search, !reading && styles.disabled]}
    >
      {strings.buttons.find_your_color}
    </SolidButton>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: verticalScale(16), paddingHorizontal: scale(24) },
  card: { flex: 1, borderRadius: scale(24) },
  ready: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  search: { width: '100%', backgroundColor: '#FFFFFF' },
  disabled: { opacity: 0.5 },
});

/*
 * Runs the spot check: it gets the factory record for the connected instrument, takes scans and
 * turns them into lists of close tiles. A reading goes from useScanner to showTiles, which stores
 * the color and its matches in one state, so the header and the list can't belong to different
 * scans. Clearing drops both at once.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useDeltaEType, useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import type { ColorReading } from '@/color/ColorReading';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { strings } from '@/i18n/strings';
import { useScanner } from '@/instrument/useScanner';
import { useCalibrationTileScansEffect } from '../useCalibrationTileScansEffect';
import { type CloseTile, closestTiles } from './closestTiles';

interface Search {
  productForSearch: ColorWrapper;
  searchResults: CloseTile[];
}

/** The tester's latest scan, and the tiles close to it. */
export function useSearchView() {
  const navigation = useNavigation();
  const calColors = useCalibrationTileScansEffect(useConnectedDeviceInfo()?.serial);
  const [illuminant, observer] = useIlluminantAndObserver();
  const formula = useDeltaEType();
  // Undefined means that there is no scan to show; clearReading and navigateToScanDetails are then
  // undefined as well, so the scan button gets no handlers for them.
  const [search, setSearch] = useState<Search>();

  function showTiles(reading: ColorReading) {
    // A reading that comes before the record has nothing to be compared with and is dropped.
    if (!calColors) return;
    setSearch({
      productForSearch: reading.asWrapper(),
      searchResults: closestTiles(reading, calColors.scans, { illuminant, observer }, formula),
    });
  }
  const clearReading = () => setSearch(undefined);
  // isScanning is split off, so that scanSteps holds just what the view spreads onto the scan
  // button.
  const { isScanning, ...scanSteps } = useScanner(showTiles, clearReading);

  return {
    isFetchingData: !calColors,
    ...search,
    isScanning,
    scanSteps,
    clearReading: search && clearReading,
    navigateToScanDetails:
      search &&
      (() =>
        navigation.navigate('ProductDetail', {
          screen: 'ProductDetailMain',
          params: {
            standardWrapper: search.productForSearch,
            title: strings.products.details_section_header,
          },
        })),
  };
}

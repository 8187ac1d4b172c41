/*
 * Lets the tester scan a tile and lists the factory tiles closest to it. State and actions come
 * from useSearchView; this view only lays them out, with the scanned color as the header of the
 * list and the scan button after it.
 */
import { ScanAndPreview } from '@/components/productViews/ScanAndPreview';
import { TriScanButton } from '@/components/scanning/TriScanButton';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { SearchResultList } from './SearchResultList';
import { useSearchView } from './useSearchView';

/** Tells which calibration tile lies under the instrument, and how far off its reading is. */
export function CalibrationTileSearchView() {
  const view = useSearchView();
  // Until the factory's record is here, a scan has nothing to be compared with, so the button
  // isn't drawn yet.
  if (view.isFetchingData) return <PageLoadingView text="Fetching Calibration Data" />;
  return (
    <OuterWrapper>
      <SearchResultList
        results={view.searchResults}
        header={<ScanAndPreview hideDisclosure productForSearch={view.productForSearch} />}
      />
      <TriScanButton
        {...view.scanSteps}
        noTabBar
        loading={view.isScanning}
        handleClear={view.clearReading}
        handleDetailPress={view.navigateToScanDetails}
      />
    </OuterWrapper>
  );
}

/*
 * Puts together the working area of an open product: chips to choose a colour, the measurements of
 * the chosen one, and the controls to scan, delete or add. The open library holds the choice and
 * carries out the changes, while this component passes taps on to it. Scans can start from the
 * button on the screen or from the one on the instrument, and both use the same steps.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { TriScanButton } from '@/components/scanning/TriScanButton';
import type { LibraryProduct } from '@/datastore/library/LibraryProduct';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { strings } from '@/i18n/strings';
import {
  type DeviceButtonScanningProps,
  withDeviceButtonScanning,
} from '@/instrument/withDeviceButtonScanning';
import type { OpenLibrary } from '../products/OpenLibrary';
import { CompositionColorsView } from './CompositionColorsView';
import { DetailChips } from './DetailChips';
import { deleteMeasurement } from './deleteMeasurement';
import { incompatibleSensors } from './incompatibleSensors';
import { useScanSteps } from './useScanSteps';

interface ProductListItemSelectedProps {
  product: LibraryProduct;
  /** Key of the chosen colour. */
  selectedDetail: string;
  /**
   * Needed only for its name, which the question before a deletion mentions.
   */
  group: ProductGroup;
  library: OpenLibrary;
}

/** What an open product shows below its title: its colours, which are measured one by one. */
export const ProductListItemSelected = withDeviceButtonScanning(function ProductListItemSelected({
  product,
  selectedDetail,
  group,
  library,
  registerDeviceButtonListener,
}: ProductListItemSelectedProps & DeviceButtonScanningProps) {
  const [isScanning, scanSteps] = useScanSteps(library);
  // Has no dependency list on purpose: it registers again after each render, so the instrument's
  // button runs the current steps and not those of an earlier colour. What the registration
  // returns serves as the clean-up.
  useEffect(() => registerDeviceButtonListener(scanSteps));
  const details = product.composition_details;
  // Undefined when the key fits none of the colours; the measurements are then left out, but the
  // controls stay.
  const detail = details.find(({ key }) => key === selectedDetail);
  return (
    <>
      {details.length > 1 && (
        <DetailChips
          details={details}
          selected={selectedDetail}
          onPress={(key) => library.chooseDetail(key)}
        />
      )}
      {detail && <CompositionColorsView detail={detail} />}
      <TriScanButton
        {...scanSteps}
        ignoreCapDetection
        loading={isScanning}
        showDeviceIcon={false}
        handleClear={() => deleteMeasurement(library, group)}
        handleDetailPress={() => library.addDetail()}
        iconRightName="plus"
        iconRightLabel={strings.buttons.add}
        style={styles.controls}
      />
    </>
  );
}, incompatibleSensors);

/**
 * Keeps the controls in the flow, below the measurements.
 */
const styles = StyleSheet.create({
  controls: { position: 'relative', bottom: 0, width: '100%' },
});

/*
 * Lays out the scrolling part of the scan page, from the choice of product and track down to the
 * verdict. The choices live in printTargets and the reading comes from the parent, so this
 * component only derives what to show from them. With a target but no reading, a dashed box asks
 * for a scan; with both, the judgement and the scanned color take its place.
 */
import { useRef } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorReading } from '@/color/ColorReading';
import { ScanAndPreview } from '@/components/productViews/ScanAndPreview';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { Text } from '@/ui/text/Text';
import { ChromaCheckerSelectableObject } from './ChromaCheckerSelectableObject';
import { JudgementCard } from './JudgementCard';
import { judgePrint, referenceOf } from './judgePrint';
import { SelectableOption } from './SelectableOption';
import type { PrintTargets } from './usePrintTargets';

interface PrintInspectionProps {
  /**
   * The same object that ChromaCheckerScan uploads from; a choice made here therefore changes
   * where the next upload goes.
   */
  printTargets: PrintTargets;
  reading?: ColorReading;
}

/** What is to be measured, and how the scan compares to it. */
export function PrintInspection({ printTargets, reading }: PrintInspectionProps) {
  // The target has to be one of the entries of targets itself, as rows are marked by identity. A
  // copy with equal ids would leave no row marked.
  const { products, product, chooseProduct, targets, target, chooseTarget } = printTargets;
  const targetBatch = useTargetBatch();
  // Needed to scroll from onContentSizeChange, which runs after the new content has been laid out,
  // when the end of the page is known.
  const page = useRef<ScrollViewInstance>(null);
  // Worked out anew on each render, so a held reading is judged against another track as soon as
  // that is chosen, without a second scan. Without a reading or a target it is undefined and no
  // card appears.
  const judgement = reading && target && judgePrint(target.track, reading, targetBatch);
  return (
    <AppScrollView
      ref={page}
      // Brings the judgement into view, which stands below a long list.
      onContentSizeChange={() => reading && page.current?.scrollToEnd()}
      contentContainerStyle={styles.page}
    >
      <SelectableOption
        title="Product"
        options={products}
        selectedOption={product}
        onOptionSelected={chooseProduct}
      />
      {targets.length === 0 && (
        <Text primary large center style={styles.message}>
          This product does not have any valid objects.
        </Text>
      )}
      <Text medium color={themeProvider.colors.primary.contentSubtle} style={styles.heading}>
        Objects and Tracks
      </Text>
      {targets.map((offered) => (
        <ChromaCheckerSelectableObject
          key={`${offered.object.id} ${offered.track.id}`}
          {...offered}
          selected={offered === target}
          onPress={() => chooseTarget(offered)}
        />
      ))}
      {target && (
        <ScanAndPreview hideDisclosure productForSearch={referenceOf(target.track, target.object.title)} />
      )}
      {judgement && <JudgementCard {...judgement} />}
      {reading && target && <ScanAndPreview hideDisclosure productForSearch={reading.asWrapper()} />}
      {!reading && target && (
        <View style={[styles.ready, { borderColor: themeProvider.colors.primary.contentSubtle }]}>
          <Text primary large center>
            Ready to scan {target.object.title}
          </Text>
        </View>
      )}
    </AppScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: verticalScale(8), paddingBottom: verticalScale(130) },
  heading: { paddingHorizontal: scale(12), paddingTop: verticalScale(12), paddingBottom: verticalScale(4) },
  message: { padding: scale(16) },
  ready: {
    minHeight: verticalScale(90),
    justifyContent: 'center',
    marginHorizontal: scale(9),
    marginTop: verticalScale(8),
    padding: scale(12),
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderRadius: scale(6),
  },
});

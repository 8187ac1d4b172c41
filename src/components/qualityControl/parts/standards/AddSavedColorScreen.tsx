/*
 * Lists the saved colours by folder, with a search, and makes the one pressed the standard of a
 * part. `choose` turns a saved item into a product standard or a scan standard, after checking it
 * against the job, and then stores the standard before the texts. The page itself waits only for
 * the job. Loading the colours and the first download of the folders go on beside it, and an empty
 * list uses their state to say why it is empty.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import { useHasEnded } from '@/app/waits/useHasEnded';
import type { InstrumentFamily } from '@/color-science/instrumentCatalog';
import { Notice } from '@/components/productViews/Notice';
import { awaitFirstDownload } from '@/datastore/awaitFirstDownload';
import { useOfflineTexts } from '@/datastore/hooks/useOfflineTexts';
import { SyncKey } from '@/datastore/sync/SyncKey';
import { strings } from '@/i18n/strings';
import type { RouteParams } from '@/navigation/RouteParams';
import {
  classifyReadingInstrument,
  isReadingInstrumentFamilyCompatible,
} from '@/qc/instruments/classifyReadingInstrument';
import { isStandardCompatible } from '@/qc/instruments/jobInstrument';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { TextSearchInput } from '@/ui/inputs/TextSearchInput';
import { Text } from '@/ui/text/Text';
import { ColorRow } from '../../kit/ColorRow';
import { PageContainer, QCSectionListPage } from '../../kit/QCSectionListPage';
import { QCSolidButton } from '../../kit/QCSolidButton';
import { usePart } from '../usePart';
import { type SavedColor, type SavedColorSection, savedColorSections } from './savedColorSections';
import { showStandardIncompatibleAlert } from './showStandardIncompatibleAlert';
import { textsWithStandard } from './textsWithStandard';
import { useSavedColors } from './useSavedColors';
import { useStandardChoice } from './useStandardChoice';

interface AddSavedColorScreenProps {
  route: { params: RouteParams['AddSavedColor'] };
}

/** Whether a saved scan comes from an instrument that can't measure the job. */
const isForeign = ({ item: { scan } }: SavedColor, family?: InstrumentFamily): boolean =>
  Boolean(scan && family && !isReadingInstrumentFamilyCompatible(scan.colorReading, family));

/** Takes the standard of a part from the saved colours, with its name unless the part has one. */
export function AddSavedColorScreen({ route: { params } }: AddSavedColorScreenProps) {
  const job = usePart(params).data?.job;
  const [term, setTerm] = useState('');
  // Only whether there is a search is passed here. The term itself is applied by
  // `savedColorSections`, so going from one term to another leaves this argument the same.
  const saved = useSavedColors(term !== '');
  // By itself the list looks for more only while it is empty.
  const areFoldersKnown = useHasEnded(
    async () => (await awaitFirstDownload([SyncKey.Palettes])) && saved.reload(),
  );
  const store = useStandardChoice(params.jobStepUUID);
  // This return has to stay below the hooks, which must run in the same order with and without a
  // job.
  if (!job) return <PageContainer />;
  // For a job without an instrument family `isForeign` is false for every colour, but the
  // measurement mode is still checked in `choose`.
  const { instrumentFamily, measurementMode } = job;

  function choose(color: SavedColor) {
    const { item, lines } = color;
    const { scan, _product: product } = item;
    const reading = scan?.colorReading;
    // The same test dims the row in the list. This alert also gets the family of the instrument
    // that took the scan, unlike the one further down, which has only the job's.
    if (reading && isForeign(color, instrumentFamily)) {
      showStandardIncompatibleAlert(instrumentFamily, classifyReadingInstrument(reading).family);
      return;
    }
    // A product takes precedence over a scan and is judged by its first colour. If it has no
    // colours the batches are undefined; those of the reading don't step in.
    const batches = product ? product.colors()[0]?.supported_batches : reading?.supported_batches;
    // A single reading becomes a list of one, in the same field that the scanning page fills. With
    // neither product nor reading this is undefined, which ends in the alert below.
    const standard = product
      ? { colorStandardProduct: product }
      : reading && { colorStandardScans: [reading] };
    // A web colour was never measured.
    if (!standard || !isStandardCompatible(measurementMode, batches)) {
      showStandardIncompatibleAlert(instrumentFamily);
      return;
    }
    // The first line serves as the name and the others as notes: 'Oak', 'A12' and 'Matt' give the
    // name 'Oak' and notes of two lines, 'A12' and 'Matt'. If there are no lines the name is
    // empty. An item with a scan brings its name but no notes.
    const [name = '', ...others] = lines;
    const brought = { name, notes: scan ? '' : others.join('\n') };
    // The texts are written only if the standard was stored, so a failed first write leaves the
    // part's name and notes alone. The callback passes on the result of the last write that ran.
    // What is brought along goes through `textsWithStandard` together with the part, so that its
    // own texts are taken into account.
    void store(
      async (part, qcStore) =>
        (await qcStore.updateJobStepScans({ jobStep: part.with(standard) })) &&
        qcStore.updateJobStepNameAndNotes({ uuid: part.uuid, ...textsWithStandard(part, brought) }),
    );
  }

  return (
    <QCSectionListPage<SavedColor, SavedColorSection>
      sections={savedColorSections(saved.folders, saved.items, term)}
      keyExtractor={({ item }) => item.uuid}
      renderItem={({ item }) => (
        <PaletteItemRow
          color={item}
          dimmed={isForeign(item, instrumentFamily)}
          onPress={() => choose(item)}
        />
      )}
      ItemSeparatorComponent={undefined}
      onEndReached={saved.loadMore}
      onEndReachedThreshold={0.5}
      ListHeaderComponent={
        <View style={styles.search}>
          <TextSearchInput
            searchOnTextChange
            autoFocus={false}
            placeholder="Enter a name or term to search..."
            initialValue={term}
            onSearch={setTerm}
          />
        </View>
      }
      ListEmptyComponent={
        saved.isLoading ? undefined : (
          <Nothing {...saved} areFoldersKnown={areFoldersKnown} isSearch={term !== ''} />
        )
      }
      ListFooterComponent={saved.isLoading ? <Spinner /> : undefined}
    />
  );
}

const Spinner = () => <ActivityIndicator color={themeProvider.colors.primary.content} />;

interface PaletteItemRowProps {
  color: SavedColor;
  dimmed: boolean;
  onPress: () => void;
}

/**
 * Each row needs its own call of `useProductColor`, and a hook can't be called from `renderItem`
 * itself.
 */
function PaletteItemRow({ color: { item, lines }, dimmed, onPress }: PaletteItemRowProps) {
  const { hex } = useProductColor(item);
  return <ColorRow hex={hex} lines={lines} dimmed={dimmed} onPress={onPress} style={styles.row} />;
}

interface NothingProps {
  hasFailed: boolean;
  /** Else they may still be on their way to a new phone. */
  areFoldersKnown: boolean;
  isSearch: boolean;
  reload: () => void;
}

/**
 * Explains an empty list, and is rendered only when nothing is loading. The order of the cases
 * matters: a failure comes first, as it can be retried; then folders that may still arrive; and
 * only after that is the list called empty, with a different text for a search without matches.
 */
function Nothing({ hasFailed, areFoldersKnown, isSearch, reload }: NothingProps) {
  const { saved_colors_load_failed, saved_colors_empty } = strings.quality_control;
  // Read before the first return, because a hook must not be skipped on some renders.
  const offlineTexts = useOfflineTexts();
  if (hasFailed) {
    return (
      <View style={styles.nothing}>
        <Text primary center large>
          {saved_colors_load_failed}
        </Text>
        <QCSolidButton onPress={reload}>{strings.buttons.retry}</QCSolidButton>
      </View>
    );
  }
  // Until the first download has ended, an empty list doesn't prove that there are no colours. The
  // offline texts, if there are any, take the place of the spinner.
  if (!areFoldersKnown) return offlineTexts ? <Notice {...offlineTexts} /> : <Spinner />;
  return (
    <Text primary center large style={styles.nothing}>
      {isSearch ? strings.common.no_matching_colors : saved_colors_empty}
    </Text>
  );
}

const styles = StyleSheet.create({
  // It has a padding of its own.
  search: { marginHorizontal: -scale(14) },
  row: { marginVertical: verticalScale(3), borderRadius: 8 },
  nothing: { marginTop: verticalScale(40), gap: verticalScale(16) },
});

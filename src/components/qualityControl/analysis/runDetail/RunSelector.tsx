/*
 * Offers the runs as a horizontal row of pills and reports the uuid of the pressed one. It keeps
 * no selection of its own: the parent passes the selected run back in.
 */
import { ScrollView, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { useRowFollowing } from '@/ui/useRowFollowing';
import { QCSelectablePill } from '../../kit/QCSelectablePill';

interface RunSelectorProps {
  /** Oldest first. */
  runs: readonly QCJobRun[];
  selectedUUID: string;
  onSelect: (runUUID: string) => void;
}

/** Nothing else on the page tells which run it shows, so the selected one stays in sight. */
export function RunSelector({ runs, selectedUUID, onSelect }: RunSelectorProps) {
  // The keys, the active key and the layouts reported below must all use the run's uuid, or the
  // row can't find the pill to follow.
  const { rowProps, onItemLayout } = useRowFollowing({
    keys: runs.map(({ uuid }) => uuid),
    activeKey: selectedUUID,
    gap: 0,
  });
  return (
    <ScrollView {...rowProps} horizontal showsHorizontalScrollIndicator={false}>
      {runs.map(({ uuid, runNumber }) => (
        <View key={uuid} onLayout={onItemLayout(uuid)}>
          <QCSelectablePill
            label={`${strings.quality_control.run_selector_label} ${runNumber}`}
            selected={uuid === selectedUUID}
            onPress={() => onSelect(uuid)}
          />
        </View>
      ))}
    </ScrollView>
  );
}

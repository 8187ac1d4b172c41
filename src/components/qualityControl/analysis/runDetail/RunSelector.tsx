import { useRef } from 'react';
import { ScrollView, type ScrollViewInstance } from 'react-native';
import { strings } from '@/i18n/strings';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { QCSelectablePill } from '../../kit/QCSelectablePill';

interface RunSelectorProps {
  /** Oldest first. */
  runs: readonly QCJobRun[];
  selectedUUID: string;
  onSelect: (runUUID: string) => void;
}

/** Begins at its end, where the newest runs are. */
export function RunSelector({ runs, selectedUUID, onSelect }: RunSelectorProps) {
  const row = useRef<ScrollViewInstance>(null);
  const hasScrolled = useRef(false);
  const scrollToNewest = () => {
    if (hasScrolled.current) return;
    hasScrolled.current = true;
    row.current?.scrollToEnd({ animated: false });
  };
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      onContentSizeChange={scrollToNewest}
    >
      {runs.map(({ uuid, runNumber }) => (
        <QCSelectablePill
          key={uuid}
          label={`${strings.quality_control.run_selector_label} ${runNumber}`}
          selected={uuid === selectedUUID}
          onPress={() => onSelect(uuid)}
        />
      ))}
    </ScrollView>
  );
}

/*
 * Shows which run a drift map stands at and lets the user move through the history. It holds no
 * state: buttons and slider send events through onEvent, and the new position comes back as props.
 * Positions count from 0 inside, but people read them from 1.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { PlaybackEvent } from '@/qc/analysis/playback';
import type { ScatterPoint } from '@/qc/analysis/runCentroidScatter';
import { QCResultType } from '@/qc/records/QCResultType';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { StepSlider } from '@/ui/inputs/StepSlider';
import { Text } from '@/ui/text/Text';
import { resultTextColor } from '../../results/resultLook';
import { PlaybackButton } from './PlaybackButton';

interface PlaybackControlsProps {
  /** The one that is looked at. */
  point: ScatterPoint;
  /** From 0. */
  position: number;
  count: number;
  isPlaying: boolean;
  /**
   * If false, the play button is gone, but stepping and the slider still work.
   */
  canPlay: boolean;
  onEvent: (event: PlaybackEvent) => void;
  /**
   * Says whether the slider is being dragged, apart from the positions that it chooses.
   */
  onScrubInteractionChange: (isScrubbing: boolean) => void;
}

/**
 * There is no default, so with strict null checks a new result type without a text here is a
 * compile error.
 */
function resultText(result: QCResultType): string {
  const texts = strings.quality_control;
  switch (result) {
    case QCResultType.Pass:
      return texts.summary_pass_count;
    case QCResultType.Warn:
      return texts.summary_warn_count;
    case QCResultType.Fail:
      return texts.summary_fail_count;
    case QCResultType.Incomplete:
      return texts.drift_result_incomplete;
  }
}

export function PlaybackControls(props: PlaybackControlsProps) {
  const { point, position, count, isPlaying, canPlay, onEvent, onScrubInteractionChange } = props;
  // Renamed because the texts below take the run under the name number. It is the run's own
  // number, not its place: the fifth of 12 points may be run 9, shown with 5/12.
  const { runNumber: number, result } = point;
  const texts = strings.quality_control;
  const { contentSubtle } = themeProvider.colors.primary;
  const { white, lightGrey } = brantixColorDefs;
  // The step buttons are off at the ends: with 12 points, back at position 0 and forward at 11.
  // The slider then goes from 0 to 11, while firstNumber 1 matches the count from 1 in the text. A
  // single point has both buttons off and no slider. An incomplete run gets its grey here instead
  // of asking resultTextColor.
  return (
    <View>
      <View style={styles.row}>
        <PlaybackButton
          icon="step-backward"
          label={texts.drift_previous_run}
          disabled={position === 0}
          onPress={() => onEvent('previous')}
        />
        {canPlay && (
          <PlaybackButton
            icon={isPlaying ? 'pause' : 'play'}
            label={isPlaying ? texts.drift_pause_history : texts.drift_play_history}
            onPress={() => onEvent(isPlaying ? 'pause' : 'play')}
          />
        )}
        <PlaybackButton
          icon="step-forward"
          label={texts.drift_next_run}
          disabled={position === count - 1}
          onPress={() => onEvent('next')}
        />
        <View style={styles.texts}>
          <Text primary medium bold>
            {texts.run_number_label({ number })}
            <Text medium color={contentSubtle}>{` · ${position + 1}/${count}`}</Text>
          </Text>
          <Text medium color={result === QCResultType.Incomplete ? lightGrey : resultTextColor(result)}>
            {resultText(result)}
          </Text>
        </View>
      </View>
      {count > 1 && (
        <StepSlider
          value={position}
          last={count - 1}
          firstNumber={1}
          onChange={(chosen) => onEvent({ chosen })}
          onInteractionChange={onScrubInteractionChange}
          accessibilityLabel={texts.drift_run_position({ number, position: position + 1, count })}
          thumbSize={scale(20)}
          fillColor={white}
          lineColor={`${white}22`}
          edgeColor={themeProvider.colors.navigation.background}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(10) },
  texts: { flex: 1, marginLeft: scale(4), gap: verticalScale(1) },
});

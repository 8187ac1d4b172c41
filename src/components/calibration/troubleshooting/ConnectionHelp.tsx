/*
 * Offers the states that an instrument's light can be in as pictures to tap, and leads to the page
 * that helps. The target device decides on both the choices and their layout: 'zephor' gets a
 * short list in one column, any other or an unknown device a grid. A tap goes through choose,
 * which tracks the selection and then opens the page for the same device.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { appTracker } from '@/app/tracking/appTracker';
import { ConnectionEventType } from '@/app/tracking/eventTypes';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { Help } from '@/components/connection/connectionLayoutKit';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';
import { ChoiceOutlineLabel } from './ChoiceOutlineLabel';
import { DeviceGlow } from './DeviceGlow';
import { firstGenerationChoices, type LightChoice, lightChoices } from './lightChoices';
import { openTroubleshootingPage } from './openTroubleshootingPage';
import { useTargetDevice } from './useTargetDevice';

/** Asks what the light of an instrument shows that doesn't pair. */
export function ConnectionHelp() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const targetDevice = useTargetDevice();
  const isFirstGeneration = targetDevice === 'zephor';

  const choose = ({ selection, page }: LightChoice) => {
    // Without a target device the event has the text 'null' as its deviceType, as String(undefined
    // ?? null) gives that.
    appTracker.trackConnectionEvent(ConnectionEventType.ConnectionTroubleshootingSelection, null, {
      selection,
      deviceType: String(targetDevice ?? null),
    });
    openTroubleshootingPage(navigation, page, targetDevice);
  };

  // Made anew at each render, so the border of the unresponsive choice has the theme's colour of
  // that moment.
  const choices = isFirstGeneration ? firstGenerationChoices() : lightChoices();
  return (
    <Help.Container>
      <Text primary huge bold center style={styles.heading}>
        {strings.color_sensor.lets_see_whats_going_on}
      </Text>
      <View style={isFirstGeneration ? styles.column : styles.grid}>
        {choices.map((choice) => (
          <Choice
            key={choice.selection}
            choice={choice}
            model={targetDevice}
            width={isFirstGeneration ? '65%' : '50%'}
            onPress={() => choose(choice)}
          />
        ))}
      </View>
    </Help.Container>
  );
}

interface ChoiceProps {
  choice: LightChoice;
  /**
   * If it is undefined, DeviceGlow draws nothing and the label stands alone.
   */
  model?: DeviceTypeId;
  /**
   * With '50%' two choices fill a row of the grid, so four of them take two rows.
   */
  width: '50%' | '65%';
  onPress(): void;
}

const Choice = ({ choice: { glow, borderColor, label }, model, width, onPress }: ChoiceProps) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} style={[styles.choice, { width }]}>
    <DeviceGlow model={model} color={glow} />
    <ChoiceOutlineLabel borderColor={borderColor}>{label}</ChoiceOutlineLabel>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  heading: { marginVertical: verticalScale(24), paddingHorizontal: scale(20) },
  column: { alignItems: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: scale(8) },
  choice: { alignItems: 'center', gap: verticalScale(10), marginBottom: verticalScale(28) },
});

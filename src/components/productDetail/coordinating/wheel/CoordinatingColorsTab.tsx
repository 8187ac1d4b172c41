/*
 * Turns the color of a wrapper into a set of harmonies and keeps one harmony, and one color within
 * it, selected. The selection is the state that the type selector and the wheel both change; the
 * chosen Lab color, its hex and its closest product are derived from it on each render. A change
 * of the selection or of the origin color starts a lookup, whose outcome comes back through
 * closestTo and is shown in the info card.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { Lab } from '@/color-science/Lab';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { extractCoordinatingColors } from '@/ui/color/extractCoordinatingColors';
import { ColorWheel } from './ColorWheel';
import { CoordinatingTypeSelector } from './CoordinatingTypeSelector';
import { SelectedColorInfo } from './SelectedColorInfo';
import { useClosestProducts } from './useClosestProducts';

/** The harmonies of a color on a wheel, and a product for the one that is chosen. */
export function CoordinatingColorsTab({ wrapper }: { wrapper?: ColorWrapper | null }) {
  const [illuminant, observer] = useIlluminantAndObserver();
  const batch = useTargetBatch();
  // Without a wrapper, a selected color or a Lab value the tab stays empty, so Harmonies can count
  // on a color and call its hooks without conditions.
  const originLab = wrapper?.selectedColor()?.labColor(illuminant, observer, { batch });
  return wrapper && originLab ? <Harmonies wrapper={wrapper} originLab={originLab} /> : null;
}

function Harmonies({ wrapper, originLab }: { wrapper: ColorWrapper; originLab: Lab }) {
  // Both numbers are indexes: harmony into harmonies, color into the values of that harmony. A
  // color index of one harmony need not exist in another, so choosing a harmony starts again at
  // color 0.
  const [selection, setSelection] = useState({ harmony: 0, color: 0 });
  const { lookUp, closestTo } = useClosestProducts(wrapper);
  const harmonies = extractCoordinatingColors(originLab);
  const harmony = harmonies[selection.harmony];
  const selectedLab = Lab.fromLCH(harmony.values[selection.color]);

  // lookUp is a new function on each render. The effect event reaches the latest one without
  // making it a dependency, which would run the effect after each render.
  const lookUpSelected = useEffectEvent(() => void lookUp(selectedLab));
  // As text it compares by value in the dependencies below, so a new Lab object of the same color
  // starts no lookup.
  const originHex = originLab.hex();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a color that is chosen again is looked up again.
  useEffect(() => lookUpSelected(), [selection, originHex]);

  return (
    <View style={styles.tab}>
      <View style={styles.types}>
        <CoordinatingTypeSelector
          colors={harmonies}
          selectedIndex={selection.harmony}
          onPress={(index) => setSelection({ harmony: index, color: 0 })}
        />
      </View>
      <View style={styles.info}>
        <SelectedColorInfo
          hex={selectedLab.hex()}
          match={closestTo(selectedLab)}
          onRetry={() => void lookUp(selectedLab)}
          coordinatingType={harmony.name}
        />
      </View>
      <View style={[styles.wheel, { backgroundColor: themeProvider.colors.primary.background }]}>
        <ColorWheel
          originColor={originLab}
          colors={harmony}
          selectedIndex={selection.color}
          onColorSelected={(index) => setSelection({ ...selection, color: index })}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { width: '100%', height: '100%' },
  types: { height: '15%', padding: '2%' },
  info: { width: '90%', marginLeft: '5%', height: verticalScale(96) },
  wheel: { flex: 1, alignItems: 'center' },
});

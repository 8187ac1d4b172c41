/*
 * Shows the notations of one hue in a triangle beside a ring that can be turned, fitted to the
 * measured space. While the ring turns, each change of hue reports a preview, and coming to rest
 * reports a selection. Both leave through callbacks, and the selection comes back as a prop. When
 * it comes back with another hue than the one shown, the ring starts afresh at that hue.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';
import { strings } from '@/i18n/strings';
import { groupBy } from '@/lib/groupBy';
import { Brands } from '@/res/Images';
import { themeProvider } from '@/theme/themeManager';
import { adjustable } from '@/ui/inputs/adjustable';
import { useComponentSize } from '@/ui/useComponentSize';
import { nearestNuance } from '../notations/nearestNuance';
import { ColorTriangleComponent } from '../triangle/ColorTriangleComponent';
import type { NotationCallbacks } from '../triangle/ColorTrianglePicker';
import { HueDots } from './HueDots';
import { NeutralsSelector, neutralsHeight } from './NeutralsSelector';
import { SpinnableView } from './SpinnableView';
import { angleOfHue, firstHue, hueAtRotation, normalizeAngle } from './wheelAngles';

interface ColorWheelComponentProps extends NotationCallbacks {
  colorNotations: readonly OrvikColorNotation[];
  selectedColorNotation: OrvikColorNotation;
  selectedPreviewColorNotation?: OrvikColorNotation;
}

/** The width for which the parts of the wheel are drawn. */
const designWidth = 420;

/** As wide as there is room, also below for the greys. */
function wheelWidth({ width, height }: { width: number; height: number }, showNeutrals?: boolean): number {
  if (!showNeutrals) return Math.min(width, height);
  // Keeps the share that the wheel has of the total height at full width. With a width of 400 and
  // greys that take 80, a height of 360 gives 360 * 400 / 480 = 300.
  return Math.min(width, (height * width) / (width + neutralsHeight(width)));
}

/** A wheel of hues, with the notations of the hue on its right-hand side in a triangle. */
export function ColorWheelComponent(props: ColorWheelComponentProps) {
  const [size, onLayout] = useComponentSize();
  const { showNeutrals } = themeProvider.options.orvikNavigator ?? {};
  // Zero until the first layout is known, so at first only the outer view is there to be measured.
  const width = size ? wheelWidth(size, showNeutrals) : 0;
  return (
    <View onLayout={onLayout} style={styles.area}>
      {width > 0 && <Wheel {...props} width={width} />}
      {width > 0 && showNeutrals && <NeutralsSelector {...props} width={width} />}
    </View>
  );
}

function Wheel({
  colorNotations,
  selectedColorNotation: selected,
  selectedPreviewColorNotation,
  width,
  ...callbacks
}: ColorWheelComponentProps & { width: number }) {
  // The hue in the triangle. It follows the ring during a turn and so can differ from the hue of
  // the selection.
  const [currentHue, setCurrentHue] = useState(selected.orvik.hue);
  // The hue from which the rotations of the ring are counted, with a number that serves as the key
  // of the ring.
  const [start, setStart] = useState({ hue: selected.orvik.hue, number: 0 });
  const [lastSelected, setLastSelected] = useState(selected);
  // State set while drawing makes React draw this component again at once. Storing the selection
  // first makes the condition false in that second pass, which ends the loop.
  if (lastSelected !== selected) {
    setLastSelected(selected);
    // The wheel itself selects only of the hue on which it stands.
    if (selected.orvik.hue !== currentHue) {
      setCurrentHue(selected.orvik.hue);
      // The new number mounts a new SpinnableView, whose rotation begins at zero. Without it the
      // old rotation would be added to the new initial angle.
      setStart({ hue: selected.orvik.hue, number: start.number + 1 });
    }
  }

  const notationsByHue = groupBy(colorNotations, ({ orvik }) => orvik.hue);
  const hues = [...notationsByHue.keys()];
  const initialAngle = angleOfHue(start.hue);
  // Rotations count from the start hue, hence the sum. From hue 150 the initial angle is 315, so a
  // rotation of 9 gives 324, which is hue 140.
  const nearestAt = (rotation: number) =>
    nearestNuance(notationsByHue.get(hueAtRotation(rotation + initialAngle)) ?? [], selected);

  function turn(rotation: number) {
    const hue = hueAtRotation(rotation + initialAngle);
    // Many rotations fall within the same hue, and only a change of hue is worth a preview.
    if (hue === currentHue) return;
    setCurrentHue(hue);
    const nearest = nearestAt(rotation);
    if (nearest) callbacks.onSelectPreviewColorNotation(nearest);
  }

  function rest(rotation: number) {
    const nearest = nearestAt(rotation);
    if (nearest) callbacks.onSelectColorNotation(nearest);
  }

  function move(step: 1 | -1) {
    const turns = hues.filter((hue) => hue >= firstHue).toSorted((a, b) => a - b);
    // Wraps at both ends: a step back from the first hue gives -1, which `at` reads as the last,
    // and with 40 hues a step on from the last gives 40 % 40 = 0. With no hues there is no next
    // one, and the current hue is used.
    const next = turns.at((turns.indexOf(currentHue) + step) % turns.length);
    const nearest = nearestNuance(notationsByHue.get(next ?? currentHue) ?? [], selected);
    if (nearest) callbacks.onSelectColorNotation(nearest);
  }

  // Offsets are given for the design width: at a width of 210 the scale is 0.5 and the dots lie on
  // a radius of 75.
  const scale = width / designWidth;
  const square = { width, height: width };
  return (
    <View style={square}>
      <View
        {...adjustable({ move })}
        aria-label={strings.orvik.hue}
        aria-valuetext={selected.orvik.notation}
        style={styles.round}
      >
        <SpinnableView
          key={start.number}
          snapAngles={hues.map((hue) => normalizeAngle(angleOfHue(hue) - initialAngle))}
          onRotate={turn}
          onRest={rest}
        >
          <View style={[square, styles.ring, { transform: [{ rotate: `${initialAngle}deg` }] }]}>
            <Image source={Brands.orvik.colorWheel} style={[StyleSheet.absoluteFill, square]} />
            <HueDots hues={hues} radius={150 * scale} />
          </View>
        </SpinnableView>
      </View>
      <ColorTriangleComponent
        {...callbacks}
        colorNotations={notationsByHue.get(currentHue) ?? []}
        selectedColorNotation={selected}
        selectedPreviewColorNotation={selectedPreviewColorNotation}
        width={0.57 * width}
        style={[styles.triangle, { right: 42 * scale, top: 72 * scale }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  /** Browsers mark the focus around all that shows, also the corners of the turned square. */
  round: { borderRadius: 9999, overflow: 'hidden' },
  ring: { alignItems: 'center', justifyContent: 'center' },
  triangle: { position: 'absolute' },
});

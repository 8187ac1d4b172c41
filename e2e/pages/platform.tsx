/*
 * Renders one page that exercises the platform modules and puts the same modules on
 * globalThis.platform, where the browser tests call them. Dialogs asked for through the global
 * appear in the DialogHost, measured lines come back as text joined by bars, and capture takes its
 * picture from a view placed off the screen.
 */
import { createRef, useState } from 'react';
import { StyleSheet, Text, View, type ViewInstance } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Rect, Stop, Text as SvgText, TextPath } from 'react-native-svg';
import { capture } from '@/platform/capture';
import { database } from '@/platform/database';
import { dialogs } from '@/platform/dialogs';
import { DialogHost } from '@/platform/dialogs/DialogHost';
import { files } from '@/platform/files';
import { textLines } from '@/platform/textLines';
import type { TextLine } from '@/platform/textLines/types';

const word = 'Color';

/**
 * Filled when the view mounts. The capture below reads it at the time of the call, so it must not
 * be called before the page has rendered.
 */
const picture = createRef<ViewInstance>();

const facilities = {
  database,
  dialogs,
  files,
  capture: () => capture(picture, { format: 'png' }),
};

declare global {
  var platform: typeof facilities;
}
globalThis.platform = facilities;

/** The phone's facilities, on the page for the browser tests to call. */
export function PlatformPage() {
  const [lines, setLines] = useState<TextLine[]>([]);
  // The initializer runs on the first render only, so the re-render that setLines causes spreads
  // the same props again.
  const [measured] = useState(() => textLines(setLines));

  return (
    <View style={styles.page}>
      <Text style={styles.narrow} {...measured}>
        every word stands alone
      </Text>
      <Text testID="lines">{lines.map(({ text }) => text.trim()).join('|')}</Text>
      <View ref={picture} style={styles.farAbove}>
        <Svg width={200} height={100}>
          <Defs>
            <LinearGradient id="shade">
              <Stop offset="0" stopColor="#ff0000" />
              <Stop offset="1" stopColor="#0000ff" />
            </LinearGradient>
            <Path id="line" d="M10 60 H190" />
          </Defs>
          <Rect width={200} height={100} fill="url(#shade)" />
          <SvgText fill="#ffffff" fontSize={40}>
            <TextPath href="#line">{word}</TextPath>
          </SvgText>
        </Svg>
      </View>
      <DialogHost />
    </View>
  );
}

/**
 * The width of 60 makes the sentence wrap, one word to a line. The view far above is still mounted
 * and laid out, only out of sight.
 */
const styles = StyleSheet.create({
  page: { flex: 1, padding: 20 },
  narrow: { width: 60 },
  farAbove: { position: 'absolute', top: -10_000, width: 200, height: 100 },
});

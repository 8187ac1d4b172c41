/*
 * Shows the current averaging mode on a round button and opens the popover of modes above it. The
 * mode is read from the store and a choice is written through the settings manager, so no copy is
 * kept here. Local state holds just whether the panel is open and where the button was last found
 * in the window, from which the panel's place is worked out.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type ViewInstance } from 'react-native';
import { useAppDims, useScanAveragingMode } from '@/app/hooks/storeHooks';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { strings } from '@/i18n/strings';
import { TapArea } from '@/ui/TapArea';
import { TransparentModal } from '@/ui/TransparentModal';
import { Text } from '@/ui/text/Text';
import { averagingColors } from './averagingColors';
import { ScanAveragingModePopover } from './ScanAveragingModePopover';

/**
 * The space between the button's top edge and the panel.
 */
const gap = 12;
/**
 * The panel's side margin is the button's own left edge, up to this limit: a button at 10 gives
 * 10, one at 150 gives 16.
 */
const widestInset = 16;

/** The button beside a scan button that says how many scans make one reading, and lets that be changed. */
export function ScanAveragingSetupControl({ height = 60 }: { height?: number }) {
  const mode = useScanAveragingMode();
  const pill = useRef<ViewInstance>(null);
  const window = useAppDims();
  const [isOpen, setOpen] = useState(false);
  // A guess until the button is first measured: the lower left corner of the window.
  const [place, setPlace] = useState({ x: widestInset, y: window.height - height });
  const texts = strings.scan_averaging;

  // Measured at each opening, as the button may have moved since. The position arrives through a
  // callback, so the panel may be drawn once at the former place before it moves.
  function open() {
    setOpen(true);
    pill.current?.measureInWindow((x, y) => setPlace({ x, y }));
  }
  const close = () => setOpen(false);
  // A button in the middle of the page would leave the panel no width.
  const inset = Math.min(place.x, widestInset);

  // The panel is anchored by its bottom edge and so grows upwards whatever its height. In a window
  // 800 high with the button at 700, `bottom` is 800 - 700 + 12 = 112, which ends the panel 12
  // above the button.
  return (
    <>
      <Pressable
        ref={pill}
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={open}
        style={({ pressed }) => [
          styles.pill,
          { width: height, height, borderRadius: height / 2 },
          pressed && styles.pressed,
        ]}
      >
        <Text bold textSize={10} color={averagingColors.contentSubtle}>
          {texts.pill_caption}
        </Text>
        <Text bold textSize={16} color={averagingColors.content}>
          {texts.pill_value({ count: mode })}
        </Text>
      </Pressable>
      {isOpen && (
        <TransparentModal title={texts.settings_title} animationType="fade" onClose={close}>
          <TapArea style={[StyleSheet.absoluteFill, styles.backdrop]} onPress={close} />
          <View style={[styles.panel, { left: inset, right: inset, bottom: window.height - place.y + gap }]}>
            <ScanAveragingModePopover
              mode={mode}
              onSelect={(count) => {
                // Closes without waiting for the setting to be stored, so slow or failing storage
                // doesn't keep the panel open.
                close();
                // What can't be stored holds until the next start.
                SettingsManager.setScanAveragingMode(count).catch(() => {});
              }}
            />
          </View>
        </TransparentModal>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: averagingColors.accent,
    backgroundColor: averagingColors.sheet,
  },
  pressed: { opacity: 0.7 },
  backdrop: { backgroundColor: '#00000066' },
  panel: { position: 'absolute' },
});

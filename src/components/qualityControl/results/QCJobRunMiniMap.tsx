/*
 * Lays the parts out in a strip that scrolls sideways and lets the user pick one. It keeps no
 * selection: a press reports the uuid, and the caller passes the active one back in.
 * useRowFollowing is told the keys, the gap and the layout of the buttons, and supplies the props
 * of the scroll view. The shown name and the spoken label come from the same list of names.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { contrastingHex } from '@/color/contrastingHex';
import { partNames } from '@/qc/records/partNames';
import type { QCResultType } from '@/qc/records/QCResultType';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { pressedState } from '@/ui/pressedState';
import { Text } from '@/ui/text/Text';
import { useRowFollowing } from '@/ui/useRowFollowing';
import { PassFailWarnIcon } from './PassFailWarnIcon';
import { withResult } from './resultLook';

interface MappedPart {
  uuid: string;
  name: string;
  /** The color of the standard. */
  hex?: string | null;
  /**
   * Without a result the button shows the name alone.
   */
  result?: QCResultType;
}

interface QCJobRunMiniMapProps {
  parts: readonly MappedPart[];
  /** Is marked. */
  activeUUID?: string;
  onPress: (uuid: string) => void;
}

/** One button for each part, in the colour of its standard, with its result in a run. The active one stays in sight. */
export function QCJobRunMiniMap({ parts, activeUUID, onPress }: QCJobRunMiniMapProps) {
  // The keys have to be the uuids given to onItemLayout below, so that a measured button can be
  // matched with the active key.
  const { rowProps, onItemLayout } = useRowFollowing({
    keys: parts.map(({ uuid }) => uuid),
    activeKey: activeUUID,
    gap,
  });
  // Named as a whole list and then read by index, so the names must stay in the order of the
  // parts.
  const names = partNames(parts);
  return (
    <ScrollView
      {...rowProps}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.strip}
    >
      {parts.map(({ uuid, hex, result }, index) => {
        // Without an activeUUID no button is marked. The others keep a transparent border instead
        // of none, so a button doesn't change its height when it becomes active.
        const isActive = uuid === activeUUID;
        // The spoken label includes the result, which is otherwise just a small icon. The touch
        // area reaches 8 beyond the button above and below, as the square itself is low.
        return (
          <Pressable
            key={uuid}
            role="button"
            {...pressedState(isActive)}
            aria-label={withResult(names[index], result)}
            hitSlop={{ top: 8, bottom: 8 }}
            onPress={() => onPress(uuid)}
            onLayout={onItemLayout(uuid)}
            style={[
              styles.part,
              { borderColor: isActive ? themeProvider.colors.primary.content : 'transparent' },
            ]}
          >
            <View style={[styles.square, { backgroundColor: hex ?? undefined }]}>
              <Text
                numberOfLines={1}
                textSize={themeProvider.textSizes.small}
                bold={isActive}
                color={hex ? contrastingHex(hex) : themeProvider.colors.primary.content}
                style={styles.name}
              >
                {names[index]}
              </Text>
              {result && (
                <View style={[styles.result, { backgroundColor: themeProvider.colors.primary.background }]}>
                  <PassFailWarnIcon result={result} size={12} />
                </View>
              )}
            </View>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

/**
 * Spaces the strip and is also handed to useRowFollowing, so that both reckon with the same
 * distance. It can stand below the component, which doesn't run until the module has loaded.
 */
const gap = scale(6);

/**
 * The square grows with its name up to a limit; from there the name shrinks and is cut off, so
 * that the result keeps its place.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  strip: { gap, paddingVertical: verticalScale(8) },
  part: { borderBottomWidth: 2, paddingBottom: 3 },
  square: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scale(6),
    minWidth: scale(72),
    maxWidth: scale(160),
    height: verticalScale(24),
    borderRadius: 4,
    paddingHorizontal: scale(8),
  },
  name: { flexShrink: 1 },
  // On a ground of its own: a part can be as green as its pass.
  result: { padding: 2, borderRadius: 4 },
});

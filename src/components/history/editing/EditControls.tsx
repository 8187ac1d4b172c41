/*
 * Draws a bar with a button for each handler that was passed. The titles come from the number of
 * affected records, which useEditControls works out together with the handlers, so the number on a
 * button and the records it acts on belong together. Two themes show the titles as text; the
 * others show icons and the selection count.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { DeleteIcon, ExportActionIcon } from '@/ui/icons/IconSet';
import { Text } from '@/ui/text/Text';

interface EditControlsProps {
  /**
   * Zero without a selection, while affected then counts the loaded records: with 20 loaded of 50
   * and none selected, this is 0 and affected is 20.
   */
  selectedItemCount: number;
  /** How many records the buttons mean. */
  affected: number | 'all';
  handleDelete?: () => void;
  handleExport?: () => void;
}

/** What can be done with the selected records, or without a selection with the loaded ones. */
export function EditControls(props: EditControlsProps) {
  const { selectedItemCount: count, affected, handleDelete, handleExport } = props;
  // Keeps the buttons clear of the system's own area at the bottom edge of the screen.
  const { bottom } = useSafeAreaInsets();
  const { background, border, content, contentSubtle } = themeProvider.colors.primary;
  const { common, scan_history } = strings;
  // The subtle color doesn't mean disabled: without a selection the buttons act on the loaded
  // records.
  const icon = { size: scale(22), color: count > 0 ? content : contentSubtle };
  const hasTexts = themeManager.isKelvor || themeManager.isOrvik;
  return (
    <View
      style={[styles.bar, { paddingBottom: bottom, backgroundColor: background, borderTopColor: border }]}
    >
      {handleExport && (
        <Control
          title={
            affected === 'all'
              ? scan_history.export_all_scans
              : common.export_selected_items({ count: affected })
          }
          icon={!hasTexts && <ExportActionIcon {...icon} />}
          onPress={handleExport}
        />
      )}
      {handleDelete && !hasTexts && (
        <Text primary medium>
          {count} Items Selected
        </Text>
      )}
      {handleDelete && (
        <Control
          title={
            affected === 'all'
              ? scan_history.delete_all_scans
              : common.delete_selected_items({ count: affected })
          }
          icon={!hasTexts && <DeleteIcon {...icon} />}
          onPress={handleDelete}
        />
      )}
    </View>
  );
}

interface ControlProps {
  title: string;
  /** In place of the title. */
  icon: ReactNode;
  onPress: () => void;
}

/**
 * A false icon falls through to the title. The title is the accessibility label in both cases, as
 * an icon alone has no words for a screen reader.
 */
const Control = ({ title, icon, onPress }: ControlProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={title}
    onPress={onPress}
    style={styles.control}
  >
    {icon || (
      <Text primary medium>
        {title}
      </Text>
    )}
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  control: {
    minWidth: 44,
    height: verticalScale(48),
    alignItems: 'center',
    justifyContent: 'center',
  },
});

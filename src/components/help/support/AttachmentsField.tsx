/*
 * Shows two buttons for picking photos or files, and below them the attachments chosen so far. It
 * holds no list of its own: the pickers hand their results to onAdd, a row's cross calls onRemove,
 * and the parent passes the changed list back in.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { Text } from '@/ui/text/Text';
import type { Attachment } from './Attachment';
import { handleDocumentPicker, handleImagePicker } from './pickAttachments';

interface AttachmentsFieldProps {
  /**
   * The uri serves as each row's key, so the list must not hold the same uri twice.
   */
  attachments: Attachment[];
  /**
   * Passed straight to the pickers, which call it with what was picked; joining that to the list
   * is the parent's part.
   */
  onAdd: (picked: Attachment[]) => void;
  onRemove: (attachment: Attachment) => void;
}

/**
 * The pickers return promises, and void drops them so that the press handlers return nothing.
 */
export const AttachmentsField = ({ attachments, onAdd, onRemove }: AttachmentsFieldProps) => (
  <View style={styles.field}>
    <View style={styles.buttons}>
      <SolidButton thin style={styles.button} onPress={() => void handleImagePicker(onAdd)}>
        {strings.help.add_photos}
      </SolidButton>
      <SolidButton thin style={styles.button} onPress={() => void handleDocumentPicker(onAdd)}>
        {strings.help.add_files}
      </SolidButton>
    </View>
    {attachments.map((attachment) => (
      <AttachmentRow key={attachment.uri} attachment={attachment} onRemove={() => onRemove(attachment)} />
    ))}
  </View>
);

/**
 * The handler arrives already bound to its attachment, so the row needs no knowledge of the list.
 */
function AttachmentRow({ attachment, onRemove }: { attachment: Attachment; onRemove: () => void }) {
  const { content } = themeProvider.colors.primary;
  // Decided by media type, not by file name: "image/png" gets the picture icon, "application/pdf"
  // the file icon.
  const isImage = attachment.type.startsWith('image/');
  return (
    <View style={styles.row}>
      <FontAwesome name={isImage ? 'image' : 'file-o'} size={scale(16)} color={content} />
      <Text medium primary numberOfLines={1} style={styles.name}>
        {attachment.name}
      </Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${strings.buttons.delete} ${attachment.name}`}
        hitSlop={scale(12)}
        onPress={onRemove}
      >
        <FontAwesome name="close" size={scale(18)} color={content} />
      </Pressable>
    </View>
  );
}

/**
 * The name takes the free width and is cut to one line, which keeps the cross at the far edge
 * however long the name is.
 */
const styles = StyleSheet.create({
  field: { gap: verticalScale(8) },
  buttons: { flexDirection: 'row', gap: scale(8) },
  button: { flex: 1, minHeight: verticalScale(40) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(10), minHeight: verticalScale(32) },
  name: { flex: 1 },
});

import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsDataUnreadable } from '@/datastore/hooks/useIsDataUnreadable';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { scale, verticalScale } from '@/theme/scaling';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';

/** Around pages that list what the user has saved. A database that can't be read must not pass for an empty one. */
export function SavedDataBoundary({ children }: PropsWithChildren) {
  if (!useIsDataUnreadable()) return children;
  return (
    <OuterWrapper withHeaderInset>
      <View style={styles.notice}>
        <Text primary bold huge center>
          {strings.errors.saved_data_unreadable_title}
        </Text>
        <Text primary medium center>
          {strings.errors.saved_data_unreadable_text}
        </Text>
        <SolidButton onPress={() => navigationService.resetToAuthCheckScreen()} style={styles.button}>
          {strings.buttons.retry}
        </SolidButton>
      </View>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  notice: {
    alignItems: 'center',
    gap: verticalScale(12),
    paddingTop: '25%',
    paddingHorizontal: scale(24),
  },
  button: { minWidth: scale(160) },
});

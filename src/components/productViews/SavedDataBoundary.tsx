import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { useIsDataUnreadable } from '@/datastore/hooks/useIsDataUnreadable';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Notice } from './Notice';

/** Around pages that list what the user has saved. A database that can't be read must not pass for an empty one. */
export function SavedDataBoundary({ children }: PropsWithChildren) {
  if (!useIsDataUnreadable()) return children;
  const { errors, buttons } = strings;
  return (
    <OuterWrapper withHeaderInset>
      <Notice
        title={errors.saved_data_unreadable_title}
        text={errors.saved_data_unreadable_text}
        button={{ title: buttons.retry, onPress: () => navigationService.resetToAuthCheckScreen() }}
        style={styles.notice}
      />
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({ notice: { paddingTop: '25%' } });

/*
 * Draws the rows handed over in the route params and lets one be marked at a time. A press first
 * goes to the caller's `onPressItem`; the mark moves when that has settled with anything but
 * `false`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { RouteParams } from '@/navigation/RouteParams';
import { scale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { ChoiceRow } from '../rows/ChoiceRow';
import { ItemDesc } from '../rows/itemPrimitives';
import type { SelectionRow } from './SingleSelectionParams';

/** Lets the user choose one of several values, and stays open. */
export function SingleSelectionSetting({
  route,
}: {
  route: { params: RouteParams['SingleSelectionSetting'] };
}) {
  const { data, footer, onPressItem } = route.params;
  // Only the starting value: from here on the screen keeps the marks itself, and `data` in the
  // params stays as it was.
  const [rows, setRows] = useState(data);

  async function choose(row: SelectionRow) {
    // The comparison is strict, so a handler that returns nothing, or no handler at all, counts as
    // consent.
    if ((await onPressItem?.(row)) === false) return;
    setRows((before) => before.map((other) => ({ ...other, selected: other.id === row.id })));
  }

  return (
    <OuterWrapper withHeaderInset>
      <AppScrollView>
        {rows.map((row) => (
          <ChoiceRow
            key={row.id}
            title={row.title}
            desc={row.desc}
            selected={row.selected}
            onPress={() => void choose(row)}
          />
        ))}
        {footer ? <ItemDesc style={styles.footer}>{footer}</ItemDesc> : null}
      </AppScrollView>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({ footer: { padding: scale(12) } });

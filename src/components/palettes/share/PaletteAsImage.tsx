/*
 * Lays out a folder as a header, cards and a footer inside `SharedPicture`, which gets the
 * callbacks for success and failure. The items are picked once, when the view is mounted, and each
 * becomes one card.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertManager } from '@/app/alerts/AlertManager';
import { ShareAsImageFooter } from '@/components/shareImage/ShareAsImageFooter';
import { ShareAsImageHeader } from '@/components/shareImage/ShareAsImageHeader';
import { SharedPicture } from '@/components/shareImage/SharedPicture';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { imageShareablePaletteItems } from '@/export/sharedFolder/shareablePaletteItems';
import { strings } from '@/i18n/strings';
import { PaletteItemCard } from './PaletteItemCard';

interface PaletteAsImageProps {
  palette: Pick<Palette, 'name' | 'notes'>;
  paletteItems: readonly PaletteItem[];
  /** Nothing more is needed of this view. */
  onShared: () => void;
}

/**
 * In milliseconds, so 15 seconds.
 */
const longestWaitMs = 15_000;

/** Shares a folder as one picture. */
export function PaletteAsImage({ palette, paletteItems, onShared }: PaletteAsImageProps) {
  // The function runs at the first render only. Later changes to `paletteItems` do not alter a
  // picture that is under way.
  const [items] = useState(() => imageShareablePaletteItems(paletteItems));
  return (
    <SharedPicture longestWaitMs={longestWaitMs} onShared={onShared} onFailure={showFailure}>
      <ShareAsImageHeader title={palette.name} subTitle={palette.notes} />
      <View style={styles.cards}>
        {items.map((item) => (
          <PaletteItemCard key={item.uuid} paletteItem={item} />
        ))}
      </View>
      <ShareAsImageFooter />
    </SharedPicture>
  );
}

/**
 * Does not call `onShared`; it only shows the alert.
 */
const showFailure = () =>
  AlertManager.showAlert(strings.errors.general_error_title, strings.palettes.error_sharing);

/**
 * With cards of half the width, five items fill three rows, the last one half empty.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', padding: 12 },
});

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertManager } from '@/app/alerts/AlertManager';
import { ShareAsImageFooter } from '@/components/shareImage/ShareAsImageFooter';
import { ShareAsImageHeader } from '@/components/shareImage/ShareAsImageHeader';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { capture } from '@/platform/capture';
import { host } from '@/platform/host';
import { share } from '@/platform/share';
import { themeProvider } from '@/theme/themeManager';
import { imageShareablePaletteItems } from './imageShareablePaletteItems';
import { PaletteItemCard } from './PaletteItemCard';

interface PaletteAsImageProps {
  palette: Pick<Palette, 'name' | 'notes'>;
  paletteItems: readonly PaletteItem[];
  /** Nothing more is needed of this view. */
  onShared: () => void;
}

const longestWaitMs = 15_000;

/** Lays a folder out above the screen, and shares it as one picture as soon as all that is on it has loaded. */
export function PaletteAsImage({ palette, paletteItems, onShared }: PaletteAsImageProps) {
  const region = useRef<View>(null);
  const [items] = useState(() => imageShareablePaletteItems(paletteItems));
  const [loadedCount, setLoadedCount] = useState(0);
  const [isLate, setLate] = useState(false);
  const onLoad = () => setLoadedCount((count) => count + 1);
  const logo = 1;
  const isReady = isLate || loadedCount >= items.filter((item) => item.hasImage()).length + logo;

  const sharePicture = useEffectEvent(async () => {
    try {
      const url = await capture(region, { format: 'jpg', quality: 0.9 });
      if (!url) throw new Error('The folder could not be drawn');
      const sharing = share.file({ url, mimeType: 'image/jpg', title: strings.palettes.share_dialog });
      // Android doesn't tell when its chooser closes.
      if (host.os !== 'android') await sharing;
      else sharing.catch(showFailure);
    } catch {
      showFailure();
    }
    onShared();
  });

  useEffect(() => {
    const timer = setTimeout(() => setLate(true), longestWaitMs);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    if (isReady) void sharePicture();
  }, [isReady]);

  const { background } = themeProvider.colors.primary;
  return (
    <View pointerEvents="none" collapsable={false} style={styles.aboveScreen}>
      <View ref={region} collapsable={false} style={{ backgroundColor: background }}>
        <ShareAsImageHeader title={palette.name} subTitle={palette.notes} onLoad={onLoad} />
        <View style={styles.cards}>
          {items.map((item) => (
            <PaletteItemCard key={item.uuid} paletteItem={item} onLoad={onLoad} />
          ))}
        </View>
        <ShareAsImageFooter />
      </View>
    </View>
  );
}

const showFailure = () =>
  AlertManager.showAlert(strings.errors.general_error_title, strings.palettes.error_sharing);

const styles = StyleSheet.create({
  aboveScreen: { position: 'absolute', top: -10_000, left: 0, width: 600 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', padding: 12 },
});

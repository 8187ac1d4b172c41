/*
 * Lets the user tap walls in a room photo and see them in a chosen color. A `WallPainting` holds
 * the photo, the taps and the result outside React, and the screen renders its snapshots. Taps on
 * the canvas go to `paint` with the current color, undo and new photos go to the same object, and
 * its next snapshot brings the change back. Sharing and saving work on the canvas view through its
 * ref.
 */
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { dialogs } from '@/platform/dialogs';
import { pickers } from '@/platform/pickers';
import { settings } from '@/platform/settings';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { Text } from '@/ui/text/Text';
import { WallPainterColorPicker } from './colorPicker/WallPainterColorPicker';
import { NoticeOnPhoto } from './NoticeOnPhoto';
import { saveSnapshot, shareSnapshot } from './snapshot';
import { WallPainterCanvas } from './WallPainterCanvas';
import { WallPainterLoadingOverlay } from './WallPainterLoadingOverlay';
import { WallPainterToolbar } from './WallPainterToolbar';
import { WallPainting } from './WallPainting';
import { prewarmServer } from './wallService';

const tellFailure = (error: unknown) => dialogs.alert('Recolor Error', String(error));

/** Shows a color on the walls of a room photo. */
export function WallPainterScreen() {
  // Made in the initializer, so one painting lasts as long as the screen and its subscription
  // stays with the same object.
  const [painting] = useState(() => new WallPainting(tellFailure));
  // Works without copying because `snapshot` returns the same object until the state is replaced;
  // a new object on each call would render without end.
  const { photo, result, selections, isRecoloring } = useSyncExternalStore(
    painting.subscribe,
    painting.snapshot,
  );
  const { hex, name, choose } = useChosenColor();
  const [isPickerVisible, setPickerVisible] = useState(false);
  const canvas = useRef<ViewInstance>(null);

  // Closing on unmount lets go of the pictures and makes answers that are still on their way
  // unwanted.
  useEffect(() => {
    void painting.open(settings.wallPainter.defaultPhotoUrl);
    return () => painting.close();
  }, [painting]);
  // Runs apart from the opening of the photo, so the server is woken while the photo still loads.
  useEffect(() => {
    dialogs.alert(
      'Developer Preview',
      'This feature is under active development. The first request may be very slow while the remote system boots up.',
      [{ text: 'OK' }],
    );
    prewarmServer();
  }, []);

  async function pickPhoto() {
    const title = strings.wall_painter.select_photo;
    const picked = await pickers.pickPhoto({ title, maxWidth: 1500, maxHeight: 1500, quality: 0.9 });
    // An outcome without `uri` leaves the present photo and its paint as they are.
    if ('uri' in picked) await painting.open(picked.uri);
  }

  // Also true while a newly picked photo opens, as `open` clears the state first. The canvas goes
  // away meanwhile, and its zoom with it.
  if (!photo) {
    return (
      <View style={[styles.page, styles.loading]}>
        <ActivityIndicator size="large" color="#FFFFFF" />
      </View>
    );
  }
  // Counts taps and not answers: it is true from the first tap on, so undo is possible while the
  // first request still runs.
  const hasPainted = selections.length > 0;
  return (
    <View style={styles.page}>
      <WallPainterCanvas
        key={photo.uri}
        image={photo}
        serverResultImage={result}
        activeColor={hex}
        canvasRef={canvas}
        onRequestColorPicker={() => setPickerVisible(true)}
        onTapForServer={(tapX, tapY) => void painting.paint({ tapX, tapY, targetColor: hex })}
      />
      {isRecoloring && <WallPainterLoadingOverlay status="inferring" progress={0} />}
      {!hasPainted && !isRecoloring && (
        <NoticeOnPhoto>
          <Text large center color="#FFFFFF">
            {strings.wall_painter.tap_wall}
          </Text>
        </NoticeOnPhoto>
      )}
      <WallPainterToolbar
        activeColor={hex}
        colorName={name}
        canUndo={hasPainted}
        hasMask={hasPainted}
        onColorChipPress={() => setPickerVisible(true)}
        onUndo={() => void painting.undo()}
        // What can't be drawn, shared or saved ends in silence.
        onPickPhoto={() => void pickPhoto().catch(() => {})}
        onShare={() => void shareSnapshot(canvas).catch(() => {})}
        onSave={() => void saveSnapshot(canvas).catch(() => {})}
      />
      <WallPainterColorPicker
        visible={isPickerVisible}
        onSelectColor={choose}
        onClose={() => setPickerVisible(false)}
      />
    </View>
  );
}

const firstColor = '#4A90D9';

/** The color that the page was opened with, until the user chooses another. */
function useChosenColor() {
  const paletteItem = useNavigationParam<PaletteItem>('paletteItem');
  const { hex: itemHex } = useProductColor(paletteItem);
  // A `hex` parameter comes first, then the color of the palette item, then the default.
  const given = useNavigationParam<string>('hex') ?? (paletteItem ? itemHex : firstColor);
  const colorName = useNavigationParam<string>('colorName');
  // `seen` is the given color that the state was last matched with, which tells a new given color
  // from a choice of the user.
  const [{ hex, name, seen }, setColor] = useState({ hex: given, name: colorName, seen: given });
  // Set during render, so React renders again before anything with the old color is shown. It ends
  // there, as `seen` then equals `given`.
  if (given !== seen) setColor({ hex: given, name, seen: given });
  return {
    hex,
    name,
    // Without a name the old one is dropped too, and the toolbar shows the hex value instead.
    choose: (chosen: string, chosenName?: string) => setColor({ hex: chosen, name: chosenName, seen: given }),
  };
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000000' },
  loading: { alignItems: 'center', justifyContent: 'center' },
});

/*
 * Draws the formulation code of an item as a QR code, or a faint square if it has none. It passes
 * `useHoldPicture` false at first and true after a fixed wait.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { useHoldPicture } from '@/components/shareImage/pictureParts';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { formulationCodeOf } from '@/edition-features/formulationCode';

const size = 70;
/**
 * A fixed time, as nothing here listens for the end of the drawing.
 */
const drawingMs = 100;

function codeOf(paletteItem: PaletteItem): string | undefined {
  try {
    return formulationCodeOf(paletteItem);
  } catch {
    return undefined; // Scans of old versions may have an id of another kind.
  }
}

/** The code by which a store mixes the scanned colour. */
export function FormulationQRCode({ paletteItem }: { paletteItem: PaletteItem }) {
  const code = codeOf(paletteItem);
  const [isDrawn, setDrawn] = useState(false);
  useHoldPicture(isDrawn);
  // Runs once, also for the placeholder, so an item without a code reports itself as drawn too.
  useEffect(() => {
    const timer = setTimeout(() => setDrawn(true), drawingMs);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.place}>
      {code ? (
        <View style={styles.code}>
          <QRCode value={code} size={size} />
        </View>
      ) : (
        <View style={styles.placeholder} />
      )}
    </View>
  );
}

/**
 * The white box is 70 + 2 × 4 = 78 wide, so the code keeps a light margin; the placeholder is 70.
 */
const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  code: { padding: 4, borderRadius: 4, backgroundColor: '#FFFFFF' },
  placeholder: { width: size, height: size, borderRadius: 4, backgroundColor: '#FFFFFF4D' },
});

/*
 * Holds one scanned reading in state until an upload succeeds and the operator confirms the alert,
 * or until discard is called. A failed upload keeps the reading, so handleUpload can run again
 * once the error alert is confirmed.
 */
import { useRef, useState } from 'react';
import type { ColorReading } from '@/color/ColorReading';
import { dialogs } from '@/platform/dialogs';

/** The scan that waits for its upload, whatever the operator chooses meanwhile. */
export function useHeldScan(upload: (reading: ColorReading) => Promise<boolean>) {
  const [reading, setReading] = useState<ColorReading>();
  const [isScanning, setScanning] = useState(false);
  const [isUploading, setUploading] = useState(false);
  // A ref and not the state, because two taps before the next render would both see the old
  // isUploading, while the ref already stops the second.
  const isBusy = useRef(false);

  function release() {
    isBusy.current = false;
    setUploading(false);
  }

  function discard() {
    release();
    setReading(undefined);
  }

  async function handleUpload() {
    if (!reading || isBusy.current) return;
    isBusy.current = true;
    setUploading(true);
    // A rejected upload counts like one that answers false.
    if (await upload(reading).catch(() => false)) {
      dialogs.alert('Success', 'Upload to ChromaChecker was successful.', [{ text: 'Ok', onPress: discard }]);
    } else {
      dialogs.alert('Error', 'Something went wrong. Please try again.', [{ text: 'Ok', onPress: release }]);
    }
  }

  return {
    reading,
    isScanning,
    isUploading,
    discard,
    handleUpload,
    scanSteps: {
      onScanStarted: () => setScanning(true),
      onScan(scanned: ColorReading) {
        setReading(scanned);
        setScanning(false);
      },
      onScanError: () => setScanning(false),
    },
  };
}

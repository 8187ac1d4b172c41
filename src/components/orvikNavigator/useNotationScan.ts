/*
 * Turns a colour reading into a search for a notation and keeps one loading flag for the scan and
 * the search together. The returned steps raise the flag when a scan starts. A reading is first
 * kept and then searched, and the flag falls when the search ends or the scan fails.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { AlertManager } from '@/app/alerts/AlertManager';
import { Alerts } from '@/app/alerts/Alerts';
import type { ColorReading } from '@/color/ColorReading';
import { keepScan } from '@/datastore/keepScan';
import { strings } from '@/i18n/strings';
import { selectClosestNotation } from './selectClosestNotation';

/** Scans for the closest notation. Whoever is still on the page hears when there is none. */
export function useNotationScan() {
  const navigation = useNavigation();
  const [isLoading, setLoading] = useState(false);
  const stopLoading = () => setLoading(false);

  async function findNotation(reading: ColorReading) {
    setLoading(true);
    const { nothing_found, nothing_found_search } = strings.common;
    try {
      const isFound = await selectClosestNotation(reading);
      if (!isFound && navigation.isFocused()) AlertManager.showAlert(nothing_found, nothing_found_search);
    } catch (error) {
      // The retry sends the same reading through the whole search again, which raises the flag
      // anew.
      if (navigation.isFocused()) Alerts.SearchFailed.show(error, () => void findNotation(reading));
    }
    // Reached after a failure too, since the catch doesn't throw again.
    stopLoading();
  }
  return {
    isLoading,
    scanSteps: {
      onScanStarted: () => setLoading(true),
      onScanError: stopLoading,
      onScan(reading: ColorReading) {
        keepScan(reading);
        void findNotation(reading);
      },
    },
  };
}

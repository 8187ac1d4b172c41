import { useEffect, useRef, useState } from 'react';
import { appTracker } from '@/app/tracking/appTracker';
import { ExactMatchViewContext } from '@/app/tracking/eventTypes';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { Scan } from '@/color/Scan';
import { changeScanDetails } from '@/datastore/changeScanDetails';
import { extractPelmontQRData } from '@/edition-features/formulationCode';
import { printableName } from '@/edition-features/printableName';

interface FormulationCodeInput {
  wrapper: ColorWrapper;
  record: Scan | null;
  colorName: string;
  /** Before that it would be drawn without its name. */
  isReady: boolean;
}

/** The code of a scan for the partner's tills: at once with the app's own signature, then with the partner's. */
export function useFormulationCode({ wrapper, record, colorName, isReady }: FormulationCodeInput) {
  const [code, setCode] = useState('');
  const viewed = useRef<string>(undefined);
  const override_name = `[${printableName(colorName)}]`;

  useEffect(() => {
    if (!isReady) return;
    let isCurrent = true;
    const items = record ? [record, wrapper] : [wrapper];

    function show(qrString: string) {
      setCode(qrString);
      const subject = record?.uuid ?? '';
      if (viewed.current === subject) return;
      viewed.current = subject;
      const { FullPage } = ExactMatchViewContext;
      appTracker.trackExactMatchViewed({ context: FullPage, encodedQR: qrString, scanId: record?.uuid });
    }
    async function build() {
      const { qrString } = await extractPelmontQRData(items, { override_name });
      if (!isCurrent) return;
      show(qrString);
      if (!record || record.colorReading.extra_data.sigv1) return;
      const signed = await extractPelmontQRData(items, { override_name, use_online_sig: true });
      if (!signed.signature) return;
      if (isCurrent) show(signed.qrString);
      const encodedQR = signed.qrString;
      appTracker.trackTolvaneSignatureUpgraded({ encodedQR, fromVersion: 'v0', toVersion: 'v1' });
      await changeScanDetails(record.uuid, { sigv1: signed.signature });
    }
    build().catch(() => {
      // The code that is shown already holds, and the next one asks for the signature again.
    });
    return () => {
      isCurrent = false;
    };
  }, [isReady, override_name, record, wrapper]);
  return code;
}

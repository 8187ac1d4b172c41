import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { isEmailAddress } from '@/account/isEmailAddress';
import { AlertManager } from '@/app/alerts/AlertManager';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { AddrFields, ExtraFields, emailLabel, type SampleField } from './sampleFields';
import { jsonForSample, type SampleRequest, submitRequest } from './submitRequest';

export interface SampleOptions {
  zoneIndex: number;
  areaIndex: number;
  appIndex: number;
  quant: number;
}

const unchosen: SampleOptions = { zoneIndex: 0, areaIndex: 0, appIndex: 0, quant: 0 };

/** What the user has entered, and its way to the firm. */
export function useSampleRequest(wrappers: readonly ColorWrapper[]) {
  const navigation = useNavigation();
  const [samples, setSamples] = useState(() => wrappers.map(() => unchosen));
  const [values, setValues] = useState<Readonly<Record<string, string>>>({});
  const [isSubmitting, setSubmitting] = useState(false);
  /** Two presses may come before the page is drawn again. */
  const isBusy = useRef(false);

  const rowsOf = (fields: readonly SampleField[]) =>
    fields.map(({ label }) => ({ label, value: (values[label] ?? '').trim() }));

  const makeRequest = (): SampleRequest => ({
    sampleRequests: samples.flatMap(({ quant, appIndex, areaIndex, zoneIndex }, index) =>
      quant > 0
        ? [
            jsonForSample(
              new ThemedAttrHelper(wrappers[index].product),
              quant,
              appIndex,
              areaIndex,
              zoneIndex,
            ),
          ]
        : [],
    ),
    shippingInfo: rowsOf(AddrFields),
    additionalInfo: rowsOf(ExtraFields),
  });

  function reopen() {
    isBusy.current = false;
    setSubmitting(false);
  }

  // Only the alert's button leads on, so it must not get lost behind another one.
  const tell = (title: string, message: string, onPress: () => void) =>
    AlertManager.showAlertInTurn(title, message, [{ text: 'Ok', onPress }]);

  async function submit() {
    if (isBusy.current) return;
    isBusy.current = true;
    setSubmitting(true);
    const request = makeRequest();
    const close = () => goBackIfInFront(navigation);
    if (request.sampleRequests.length === 0) {
      const message =
        'Your sample request could not be submitted. Please check your requested quantities and try again.';
      tell('Invalid Request', message, reopen);
    } else if (!isEmailAddress((values[emailLabel] ?? '').trim())) {
      const message = 'The provided email address is not valid. Please check your entry and try again.';
      tell('Invalid Email', message, reopen);
    } else {
      try {
        await submitRequest(request);
        tell('Request Submitted', 'Your sample request has been submitted.', close);
      } catch {
        const message =
          'Your sample request could not be submitted. Please check your network and try again. If this issue persists, please contact support.';
        tell('Request Failed', message, close);
      }
    }
  }

  return {
    samples,
    changeSample: (changed: number, change: Partial<SampleOptions>) =>
      setSamples((before) =>
        before.map((sample, index) => (index === changed ? { ...sample, ...change } : sample)),
      ),
    values,
    setValue: (label: string, value: string) => setValues((before) => ({ ...before, [label]: value })),
    isSubmitting,
    submit,
  };
}

/*
 * Holds the sample choices and the typed fields of the request form, checks them and sends them.
 * Choices sit in a list parallel to the wrappers, typed text in a record keyed by field label. On
 * submit, makeRequest turns both into rows, the quantities and then the email address are checked,
 * and submitRequest mails the result. Each way out shows an alert and waits for its button, and
 * only success leaves the page.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { isEmailAddress } from '@/account/isEmailAddress';
import { UnansweredOrder } from '@/account/mailOrder';
import { AlertManager } from '@/app/alerts/AlertManager';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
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

/**
 * One object serves as the start of every sample, so it must not be mutated; changeSample puts a
 * copy in its place.
 */
const unchosen: SampleOptions = { zoneIndex: 0, areaIndex: 0, appIndex: 0, quant: 0 };

/** What the user has entered, and its way to the firm. */
export function useSampleRequest(wrappers: readonly ColorWrapper[]) {
  const navigation = useNavigation();
  // Filled on the first render only, so the wrappers must keep their number and order while the
  // hook is mounted.
  const [samples, setSamples] = useState(() => wrappers.map(() => unchosen));
  const [values, setValues] = useState<Readonly<Record<string, string>>>({});
  const { isBusy: isSubmitting, oneAtATime } = useOneAtATime();

  // A field that was never touched still gives a row, with an empty value.
  const rowsOf = (fields: readonly SampleField[]) =>
    fields.map(({ label }) => ({ label, value: (values[label] ?? '').trim() }));

  // Samples with a quantity of 0 are left out, yet the index still fits the wrappers because
  // nothing is filtered beforehand: quantities 0, 2, 1 give two entries, for wrappers 1 and 2.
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

  // Only the alert's button leads on, so it must not get lost behind another one.
  const tell = (title: string, message: string) =>
    new Promise<void>((resolve) => {
      // The promise settles on the button press, which keeps submit running until the user has
      // confirmed.
      AlertManager.showAlertInTurn(title, message, [{ text: 'Ok', onPress: () => resolve() }]);
    });

  async function submit() {
    const request = makeRequest();
    if (request.sampleRequests.length === 0) {
      const message =
        'Your sample request could not be submitted. Please check your requested quantities and try again.';
      await tell('Invalid Request', message);
    } else if (!isEmailAddress((values[emailLabel] ?? '').trim())) {
      const message = 'The provided email address is not valid. Please check your entry and try again.';
      await tell('Invalid Email', message);
    } else {
      try {
        await submitRequest(request);
      } catch (error) {
        // The mail may have gone out although no answer came, so this message warns against
        // sending twice.
        if (error instanceof UnansweredOrder) {
          const message =
            'Your sample request may have arrived all the same. Please look for the confirmation email before you send it again.';
          await tell('No Answer', message);
        } else {
          const message =
            'Your sample request could not be submitted. Please check your network and try again. If this issue persists, please contact support.';
          await tell('Request Failed', message);
        }
        // Stays on the page with everything entered, so that the user can try again.
        return;
      }
      await tell('Request Submitted', 'Your sample request has been submitted.');
      goBackIfInFront(navigation);
    }
  }

  return {
    samples,
    // Builds on the state before it, so several changes within one event add up instead of
    // overwriting each other.
    changeSample: (changed: number, change: Partial<SampleOptions>) =>
      setSamples((before) =>
        before.map((sample, index) => (index === changed ? { ...sample, ...change } : sample)),
      ),
    values,
    setValue: (label: string, value: string) => setValues((before) => ({ ...before, [label]: value })),
    isSubmitting,
    // A second press while the first is still running sends nothing more.
    submit: () => oneAtATime(submit),
  };
}

/*
 * Takes the hook through one user's whole visit: nothing chosen, a bad address, two failed sends,
 * then a doubled submit that goes out once. The mail call and the alert are spies, so each step
 * submits, presses the button of the latest alert and checks its title. What was entered stays in
 * the hook between the steps, so their order matters.
 */
import { act, renderHook } from '@testing-library/react-native';
import { cas } from '@/account/cas';
import { RequestFailure } from '@/account/httpClient/RequestFailure';
import { joinApp } from '@/app/testing/joinApp';
import { Product } from '@/color/Product';
import { dialogs } from '@/platform/dialogs';
import { useSampleRequest } from './useSampleRequest';

/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only if their
 * names begin with "mock". The object is read later, when the hook calls useNavigation.
 */
const mockNavigation = { isFocused: () => true, canGoBack: () => true, goBack: jest.fn() };
jest.mock('@react-navigation/native', () => ({ useNavigation: () => mockNavigation }));

joinApp();

const steels = ['Slate', 'Moss', 'Sand'].map((name) =>
  Product.fromAppDataJSON({ attrs: [{ 'Colour Name': name }] }).asWrapper(),
);

it('sends what was chosen of each steel, and leaves only after it was sent', async () => {
  const sendEmail = jest.spyOn(cas, 'sendEmail').mockResolvedValue({} as never);
  const alert = jest.spyOn(dialogs, 'alert').mockReturnValue();
  const { result } = await renderHook(() => useSampleRequest(steels));
  // Not awaited inside act, because submit stays pending until the alert's button is pressed,
  // which confirm does afterwards.
  const submit = () => act(async () => void result.current.submit());
  /** Closes the alert in front and gives its title. */
  const confirm = async () => {
    const [title, , buttons] = alert.mock.lastCall ?? [];
    await act(async () => buttons?.[0].onPress?.());
    return title;
  };

  await submit();
  expect(await confirm()).toBe('Invalid Request');

  await act(() => {
    result.current.changeSample(1, { quant: 2, zoneIndex: 1 });
    result.current.changeSample(2, { quant: 1, appIndex: 1, areaIndex: 1 });
    result.current.setValue('Email:', 'me@example');
    result.current.setValue('Company:', 'Sons & <b>Co</b>');
  });
  await submit();
  expect(await confirm()).toBe('Invalid Email');
  expect(sendEmail).not.toHaveBeenCalled();
  expect(mockNavigation.goBack).not.toHaveBeenCalled();

  // The blank at the end must be gone from the recipient checked below.
  await act(() => result.current.setValue('Email:', 'me@example.com '));
  // A status of 500 is a plain failure, whereas a broken connection leaves open whether the mail
  // arrived, hence the two titles.
  sendEmail.mockRejectedValueOnce(new RequestFailure(500));
  await submit();
  expect(await confirm()).toBe('Request Failed');
  sendEmail.mockRejectedValueOnce(new TypeError('Network request failed'));
  await submit();
  expect(await confirm()).toBe('No Answer');
  expect(mockNavigation.goBack).not.toHaveBeenCalled();

  // Forgets the two failed calls but keeps the resolved answer, so the count below covers just the
  // doubled submit.
  sendEmail.mockClear();
  await act(async () => {
    void result.current.submit();
    void result.current.submit();
  });
  expect(await confirm()).toBe('Request Submitted');
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(1);
  expect(sendEmail).toHaveBeenCalledTimes(1);

  const [{ to, body }] = sendEmail.mock.calls[0];
  expect(to).toBe('me@example.com');
  // The part before the first heading is dropped. The pattern matches only a cell that closes its
  // row, so it collects the values and not the labels.
  const [shipping, samples, additional] = body
    .split('<h1>')
    .slice(1)
    .map((section) => [...section.matchAll(/<td>([^<]*)<\/td><\/tr>/g)].map(([, value]) => value));
  expect(shipping).toHaveLength(11);
  expect(shipping[1]).toBe('Sons &amp; &lt;b&gt;Co&lt;/b&gt;');
  // Slate kept its quantity of 0 and is therefore missing.
  expect(samples.join()).toBe('Moss,2,roof,inland,2,Sand,1,wall,coastal,1');
  expect(additional).toEqual(['', '', '', '']);
});

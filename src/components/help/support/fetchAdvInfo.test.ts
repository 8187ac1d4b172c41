/*
 * Checks the support details with an account, a package and a stored instrument, and then without
 * account or package. The inputs are set through the shared CurrentUser and the key-value store,
 * not passed as arguments.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { keyValue } from '@/platform/keyValue';
import { fetchAdvInfo } from './fetchAdvInfo';

/**
 * Makes the field list an object by code, so that checks need not depend on order.
 */
const valuesOf = async () =>
  Object.fromEntries((await fetchAdvInfo()).custom_fields.map(({ code, value }) => [code, value]));

// CurrentUser is shared between tests, so a leftover account would break the second one.
afterEach(() => {
  CurrentUser.user = undefined;
  CurrentUser.active_subscription = undefined;
});

it('tells what support needs to know', async () => {
  await keyValue.set('last_device_info', JSON.stringify({ serial: 'A1', deviceModel: 'brantix_3' }));
  CurrentUser.user = { email: 'kwuser+ab-cd@anon.example.com' } as typeof CurrentUser.user;
  CurrentUser.active_subscription = {
    id: 7,
    package_id: 8,
    package_name: 'Paints',
    features: [{ id: 'tabs' }],
  };
  const { custom_fields } = await fetchAdvInfo();
  // Checked by position, because the email has to come first.
  expect(custom_fields[0]).toEqual({ code: 'email', value: 'ab-cd' });
  // Numbers and booleans are expected as text (7 becomes '7'), the absent brand name as an empty
  // string, and the list of features as an array.
  expect(await valuesOf()).toMatchObject({
    first_install_time: 'unknown',
    subscription_package_name: 'Paints',
    subscription_id: '7',
    subscription_brand_name: '',
    subscription_features: ['tabs'],
    subscription_is_platform_default: 'false',
    match_device_serial: 'A1',
    match_device_deviceModel: 'brantix_3',
  });
});

it('says when there is no account and no package', async () => {
  const values = await valuesOf();
  expect(values).toMatchObject({ email: 'not present', subscription_status: 'No active subscription' });
  expect(values).not.toHaveProperty('subscription_id');
});

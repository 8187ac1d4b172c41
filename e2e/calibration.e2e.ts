import { type AppPage, expect, test } from './fixture';

const calibrationUploads = '**/v1/calibrations';

async function openDevicePage(app: AppPage) {
  await app.page.getByRole('button', { name: 'Menu' }).click();
  await app.page.getByText('Manage Device').click();
}

test('an instrument with a shutter calibrates itself at a press', async ({ app, page }) => {
  await app.searchOnline();
  await app.openMainPage({ edition: 'colorZephor' });
  await app.connect('Color Zephor 2', 'sim-16.0');
  await openDevicePage(app);
  const upload = page.waitForRequest(calibrationUploads);
  await page.getByText('Calibrate Device').click();
  await expect(page.getByText('Calibration Success')).toBeVisible();
  const [record] = (await upload).postDataJSON().calibrations;
  expect(record).toMatchObject({ model: '16.0', result: true, scans: [expect.anything()] });
});

test('a bad tile leads back to the first, and its record waits for the services', async ({ app, page }) => {
  await app.searchOnline();
  await app.openMainPage({ edition: 'quillet' });
  await app.bench('speed', 5);
  await app.bench('open', 'Connect');
  await page.getByRole('button', { name: 'sim-11.0' }).click();
  await expect(page.getByRole('button', { name: 'Scan Now' })).toBeVisible();
  await openDevicePage(app);
  await page.route(calibrationUploads, (route) => route.fulfill({ status: 500 }));
  await app.bench('surface', ['white tile', 'green tile', 'blue tile']);
  await app.bench('fail', 'setCalibration', '9021');
  await page.getByText('Calibrate Device').click();
  for (const tile of ['white', 'green', 'blue']) {
    await expect(page.getByText(`Scan the ${tile} calibration tile`)).toBeVisible();
    await page.getByRole('button', { name: 'Scan' }).last().click();
  }
  await expect(page.getByText('Green tile scan not within spec. Please try again.')).toBeVisible();
  await page.getByText('Retry').click();
  await expect(page.getByText('Scan the white calibration tile')).toBeVisible();

  const database = (await app.bench('files')).find((name) => /appdata-.*\.db$/.test(name)) ?? '';
  const kept = () => app.bench('query', database.split('/').at(-1) ?? '', 'SELECT json FROM calibrations');
  await expect.poll(async () => (await kept()).length).toBe(1);
  const record = JSON.parse(String((await kept())[0]?.json));
  expect(record).toMatchObject({ error_code: '9021', result: false });
  expect(record.scans).toHaveLength(3);
});

test('who gives up a calibration while connecting is back where he began', async ({ app, page }) => {
  await app.searchOnline();
  await app.openMainPage({ edition: 'colorZephor' });
  await app.bench('speed', 5);
  await app.bench('set', { shutter: 'open' }, 'sim-16.0');
  await app.bench('open', 'Connect');
  await page.getByRole('button', { name: 'Color Zephor 2' }).click();
  await page.getByRole('button', { name: 'sim-16.0' }).click();
  await expect(page.getByText('Please close the shutter to finish connecting.')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page.getByText('Connect Device', { exact: true })).toBeVisible();
  await expect(page.getByText('Calibrate Device')).toBeHidden();
  expect(await app.bench('store')).not.toHaveProperty('saved_device');
});

test('a tester scans the factory tiles of an instrument, and sends in how far off it is', async ({
  app,
  page,
  services,
}) => {
  const email = `tiles-${test.info().retry}@example.com`;
  await services.call('POST', `accounts/${email}`, {
    user_features: [{ id: 'com.quillet.calibration.tester', options: {} }],
  });
  // Two of the seven tiles are enough.
  await page.route('**/_qc_info', async (route) => {
    const [record] = await (await route.fetch()).json();
    const scans = record.scans.filter(({ name }: { name: string }) => /White|Light Grey/.test(name));
    await route.fulfill({ json: [{ ...record, scans }] });
  });
  await app.searchOnline();
  await app.openMainPage({ edition: 'colorZephor', os: 'ios' }, email);
  await app.connect('Color Zephor 2', 'sim-16.0');
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByText('Search Calibration Tiles').click();

  await page.getByText('Spot Check Calibration Tiles').click();
  await app.bench('surface', 0.51);
  await page.getByRole('button', { name: 'Scan Now' }).filter({ visible: true }).click();
  const differences = page.getByText(/ ΔE₀₀$/).filter({ visible: true });
  await expect(differences).toHaveText(['0.44 ΔE₀₀', '12.54 ΔE₀₀']);
  await page.goBack();

  await page.getByText('Start Tile Verification').click();
  await page.getByText('Continue').click();
  await app.bench('surface', ['white tile', 0.51]);
  await expect(page.getByRole('button', { name: 'White, Scan Now' })).toBeVisible();
  // The scan belongs to the tile at which it began, also when the tester looks at the next one meanwhile.
  await app.bench('speed', 1);
  await app.bench('press', 'sim-16.0');
  await page.getByText('T-G1').hover();
  await page.mouse.wheel(250, 0);
  await expect(page.getByText('Complete: 50%')).toBeVisible();
  await expect(page.getByText('Max ∆E: 0', { exact: true })).toBeVisible();

  await page.getByRole('button', { name: 'Light Grey, Scan Now' }).click();
  const finish = page.getByRole('button', { name: 'Upload and Finish Session' });
  await page.route('**/tile-verfication-sessions**', (route) => route.fulfill({ status: 500 }), { times: 1 });
  await finish.click();
  await page.getByText('OK', { exact: true }).click();
  const upload = page.waitForRequest('**/tile-verfication-sessions**');
  await finish.click();
  const [session] = (await upload).postDataJSON().docs;
  expect(session).toMatchObject({ model_type: 'caltiver', device_info: { calibration_firmware: '1.4.2' } });
  expect(session.data.map(({ delta_e }: { delta_e: number }) => delta_e)).toEqual([0, 0.439]);
  await expect(page.getByText('Choose Activity')).toBeVisible();
  expect(app.errors).toEqual([]);
});

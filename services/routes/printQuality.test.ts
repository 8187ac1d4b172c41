/*
 * Runs the SOAP route of the print-quality service against a server started once for all tests.
 * Each test puts an operation into `envelope`, posts it through `ask` and looks at the answer as
 * plain text, not as parsed XML. The order matters: the last test reads the measurement that the
 * upload in the first table has stored.
 */
import { get } from '../testing/client';
import { send } from '../testing/send';
import { startTestServices, type TestServices } from '../testing/startTestServices';

let services: TestServices;

beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

/**
 * This is written in escaped form, because `envelope` pastes it into the XML as it is. The login
 * succeeds only if the service unescapes it before comparing.
 */
const password = 'a&lt;b&amp;c';

/** As the app writes it. */
const envelope = (operation: string, operatorPassword = password) =>
  `<?xml version="1.0" encoding="UTF-8"?>
  <SOAP-ENV:Envelope xmlns:SOAP-ENV="http://schemas.xmlsoap.org/soap/envelope/"><SOAP-ENV:Header>
    <AuthenticateAsOperator><Account>demo</Account><OperatorLogin>operator</OperatorLogin>
      <OperatorPassword>${operatorPassword}</OperatorPassword></AuthenticateAsOperator></SOAP-ENV:Header>
  <SOAP-ENV:Body>${operation}</SOAP-ENV:Body></SOAP-ENV:Envelope>`;

async function ask(body: string): Promise<string> {
  const headers = { 'Content-type': 'text/xml;charset="utf-8"', SOAPAction: '"run"' };
  const url = `${services.url}/print-quality/product_inspector_api`;
  return (await send('POST', url, headers, body)).bytes.toString();
}

const objectsOf = (product: string) =>
  `<GetObjects><Product><ProductID>${product}</ProductID></Product></GetObjects>`;

/**
 * Gives 31 names in steps of ten, from `NM_400` for index 0 to `NM_700` for index 30.
 */
const spectral = Array.from({ length: 31 }, (_, index) => `NM_${400 + 10 * index}`);
const measurement = (track: string, names = spectral) =>
  `<UploadMeasurement><File><Created>2025-03-07 09:05:03</Created><ProductID>1</ProductID><ObjectID>11</ObjectID>
    <TrackID>${track}</TrackID><Illuminant>D50</Illuminant><Observer>2</Observer><Name>Scan (sim-16.2) &amp; more</Name>
    <L>51.84</L><A>-0.1</A><B>1e-7</B><Spectral>${names.map((name) => `<${name}>0.2</${name}>`).join('')}</Spectral>
  </File></UploadMeasurement>`;

it.each([
  ['a connection', '<TestConnection/>', 'TestConnection', 'Connected'],
  ['products', '<GetProducts></GetProducts>', 'GetProducts', 'Bottle Label &lt;500 ml&gt;'],
  ['objects with their tracks', objectsOf('1'), 'GetObjects', 'Base &amp; Sides'],
  ['an upload', measurement('7'), 'UploadMeasurement', 'File Uploaded'],
])('answers %s with escaped text and nothing beside it', async (_, request, operation, result) => {
  const answer = await ask(envelope(request));
  expect(answer).toContain('<AuthenticateAsOperator>Authenticated</AuthenticateAsOperator>');
  // `[^<]+` stops at the first raw `<`, so unescaped text inside the result breaks the match.
  // `text` is then undefined and the next expectation fails.
  const [, text] = new RegExp(`<ns1:${operation}Response><return>([^<]+)</return>`).exec(answer) ?? [];
  expect(text).toContain(result);
  expect(text).toBe(text.trim());
});

// `constructor` is a name that plain objects inherit, so it is refused only if the lookup counts
// own operations. The shortened measurement lacks `NM_700`.
it.each([
  ['another password', envelope('<TestConnection/>', 'wrong')],
  ['an unknown product', envelope(objectsOf('9'))],
  ['a track of another object', envelope(measurement('20'))],
  ['a measurement without its end', envelope(measurement('7', spectral.slice(0, -1)))],
  ['an unknown operation', envelope('<constructor/>')],
  ['an open element', envelope('<TestConnection>')],
  ['a document type', envelope('<TestConnection/>').replace('?>', '?><!DOCTYPE x>')],
])('refuses %s with a fault', async (_, request) => {
  const answer = await ask(request);
  expect(answer).toContain('<SOAP-ENV:Fault>');
  expect(answer).not.toContain('Response>');
});

// Exactly one entry may be there, which also shows that the refused uploads above left nothing
// behind.
it('keeps what was uploaded, as it came', async () => {
  const stored = (await get(`${services.url}/_test/measurements`)).json;
  expect(stored).toEqual([
    expect.objectContaining({ Name: 'Scan (sim-16.2) & more', B: '1e-7', TrackID: '7' }),
  ]);
});

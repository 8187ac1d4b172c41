/*
 * Talks to a print-quality service over SOAP. Each operation builds an XmlNode, which doAction
 * wraps in an envelope with the login, posts and parses; resultOf then takes the text of the
 * result out of the answer. No session is kept, so every call needs the credentials. Apart from
 * testConnection, the operations reject when the request fails or the answer lacks an expected
 * element.
 */
import type { Node } from '@xmldom/xmldom';
import type { ColorReading } from '@/color/ColorReading';
import { formatISODateTime } from '@/i18n/dates';
import { reduxTargetBatch } from '@/instrument/modes/reduxTargetBatch';
import { fetch } from '@/platform/fetch';
import { settings } from '@/platform/settings';
import { type ChromaCheckerCredentials, genSoapEnvelope, parseXML, textAt, type XmlNode } from './envelope';
import {
  type ChromaCheckerObject,
  type ChromaCheckerProduct,
  type ChromaCheckerTrack,
  readObjects,
  readProducts,
  type SelectableRecord,
} from './records';

const headers = {
  'Content-type': 'text/xml;charset="utf-8"',
  Accept: 'text/xml',
  'Cache-Control': 'no-cache',
  Pragma: 'no-cache',
  SOAPAction: '"run"',
};

async function post(body: string): Promise<string> {
  const url = `${settings.printQualityUrl}/product_inspector_api`;
  // Whatever the status, the answer says what happened.
  return (await fetch(url, { method: 'POST', headers, body })).text();
}

async function doAction(credentials: ChromaCheckerCredentials, action: XmlNode): Promise<Node> {
  return parseXML(await post(genSoapEnvelope(credentials, action)));
}

/**
 * For GetProducts this walks from the body through ns1:GetProductsResponse to return. A step that
 * is missing throws an error with its name, which is how a refused request surfaces.
 */
const resultOf = (answer: Node, operation: string): string =>
  textAt(answer, 'SOAP-ENV:Body', `ns1:${operation}Response`, 'return');

/**
 * Every failure counts as no connection, so the caller can't tell a wrong password from a network
 * that is down. Both the body and the header must confirm the login.
 */
async function testConnection(credentials: ChromaCheckerCredentials): Promise<boolean> {
  try {
    const answer = await doAction(credentials, ['TestConnection', []]);
    return (
      resultOf(answer, 'TestConnection') === 'Connected' &&
      textAt(answer, 'SOAP-ENV:Header', 'AuthenticateAsOperator') === 'Authenticated'
    );
  } catch {
    return false;
  }
}

async function fetchObjects(
  credentials: ChromaCheckerCredentials,
  { id }: Pick<ChromaCheckerProduct, 'id'>,
): Promise<ChromaCheckerObject[]> {
  // Ids go through String because an XmlNode holds only text or children.
  const product: XmlNode = ['Product', [['ProductID', String(id)]]];
  return readObjects(resultOf(await doAction(credentials, ['GetObjects', [product]]), 'GetObjects'));
}

const loadObjects = async (
  credentials: ChromaCheckerCredentials,
  product: SelectableRecord,
): Promise<ChromaCheckerProduct> => ({ ...product, objects: await fetchObjects(credentials, product) });

/** The products of which the instruments can measure something. */
async function fetchProducts(credentials: ChromaCheckerCredentials): Promise<ChromaCheckerProduct[]> {
  // The objects of all products are fetched at once. Promise.all keeps the order of readProducts,
  // and a single failed request fails the whole list.
  const answer = await doAction(credentials, ['GetProducts', []]);
  const products = await Promise.all(
    readProducts(resultOf(answer, 'GetProducts')).map((product) => loadObjects(credentials, product)),
  );
  return products.filter(({ objects }) => objects.length > 0);
}

/** Whether the service has stored the measurement. A reading without a curve isn't sent. */
async function uploadScan(
  credentials: ChromaCheckerCredentials,
  product: Pick<ChromaCheckerProduct, 'id'>,
  object: Pick<ChromaCheckerObject, 'id'>,
  track: Pick<ChromaCheckerTrack, 'id'>,
  reading: ColorReading,
): Promise<boolean> {
  // Read once and used for both the spectrum and the Lab values, so that the two describe the
  // reading under the same target batch.
  const batch = reduxTargetBatch();
  const spectrum = reading.spectrum({ batch });
  if (!spectrum) return false;
  // Has to agree with the Illuminant and Observer elements below, which tell the service how to
  // read L, A and B.
  const { L, a, b } = reading.labColor('D50', 'TWO_DEGREE', { batch });
  // Each point of the curve becomes an element named after its wavelength: 0.2 at 400 is sent as
  // NM_400 with the text "0.2".
  const file: XmlNode[] = [
    ['Created', formatISODateTime(new Date())],
    ['ProductID', String(product.id)],
    ['ObjectID', String(object.id)],
    ['TrackID', String(track.id)],
    ['Illuminant', 'D50'],
    ['Observer', '2'],
    ['Name', `Brantix 1 Scan (${reading.serial})`],
    ['L', String(L)],
    ['A', String(a)],
    ['B', String(b)],
    [
      'Spectral',
      spectrum
        .spectralPoints()
        .map(({ wavelength, intensity }): XmlNode => [`NM_${wavelength}`, String(intensity)]),
    ],
  ];
  const answer = await doAction(credentials, ['UploadMeasurement', [['File', file]]]);
  // Any other result text gives false, whereas an answer without this element throws.
  return resultOf(answer, 'UploadMeasurement') === 'File Uploaded';
}

/** Where customers of a print-quality service keep what they print, and what was measured of it. */
export const chromaCheckerClient = { testConnection, fetchProducts, fetchObjects, uploadScan };

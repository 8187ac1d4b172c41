import { ColorReading } from '@/color/ColorReading';
import { Product } from '@/color/Product';
import { ProductAttributeHelper } from '@/color/ProductAttributeHelper';
import { Lab } from '@/color-science/Lab';
import { isRecord, type JsonRecord, toRecord, toText } from '@/lib/json';
import { type Html, html } from '../server/html';

const isHex = (text?: string) => text !== undefined && /^#[0-9a-f]{6}$/i.test(text);

/** The colour of a product, of a reading or by itself; a photo has none. */
function hexOf({ hex, webColor, ...item }: JsonRecord, product?: Product): string | undefined {
  const reading = item.spectrumReading ?? item.chromaReading;
  const color = product
    ? product.colors()[0]
    : isRecord(reading)
      ? ColorReading.fromAppDataJSON(reading)
      : undefined;
  // What the app shows unless somebody chooses other light.
  const shown = color ? color.labColor('D65', 'TEN_DEGREE') : webColor ? Lab.fromJSON(webColor) : undefined;
  return [toText(hex), shown?.toHex()].find(isHex);
}

/**
 * Asks these services for the file, whatever they were called when it was stored. Whoever shares a folder writes the
 * addresses in it, and any other server would learn who looks.
 */
function pictureOf(address: string | undefined, root: string, bucket: string): Html | undefined {
  const key = address?.split('/files/')[1];
  if (!key) return undefined;
  const request = JSON.stringify({ bucket, key, edits: { resize: { width: 400 } } });
  return html`<img src="${root}/resize/${Buffer.from(request).toString('base64url')}" alt="">`;
}

/** One item of a shared folder as a row of its page. `root` leads from there to the services. */
export function sharedItem(item: JsonRecord, root: string, bucket: string): Html {
  const product = item.product ? Product.fromAppDataJSON(item.product) : undefined;
  const photo = toText(toRecord(item.image).url);
  const picture = pictureOf(product?.images()[0] ?? photo, root, bucket);
  const words = [toText(item.name), ...(product ? new ProductAttributeHelper(product).displayStrings() : [])];
  const [title = photo ? 'Photo' : 'Color', ...lines] = new Set(
    [...words, toText(item.notes)].flatMap((line) => line ?? []),
  );
  const shown = picture ?? html`<i style="background:${hexOf(item, product)}"></i>`;
  return html`<li>${shown}<div><b>${title}</b>${lines.map((line) => html`<br>${line}`)}</div></li>`;
}

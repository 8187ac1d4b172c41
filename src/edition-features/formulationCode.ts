import { hexToBytes } from '@noble/hashes/utils.js';
import type { ColorItem } from '@/app/hooks/extractColorProvider';
import { getScan } from '@/color/items/getScan';
import { encodeUuid } from '@/export/identifiers';
import { sha256 } from '@/platform/sha256';
import { bytesToBase64 } from '@/platform/storage/base64';
import { extractGloss, extractPelmontCurve } from './formulationScan';

const maxNameLength = 50;

/** Shared by all apps, so that a till can tell a code of theirs. */
const signingConstant = 'x0mVq3Tn8yLr5KcWb2JfZ7uHsE1dPaG9iRoXeN4tYkQ=';

/** Whole percents, whichever way the instrument writes them. */
const percentText = (curve: readonly number[]): string => {
  const factor = Math.max(...curve) < 1.05 ? 100 : 1;
  return curve.map((value) => (value * factor).toFixed(5)).join(',');
};

function createSigLocal(curve: string, id: string): string {
  const signed = `${JSON.stringify({ ID: id, Curve: curve })}-${signingConstant}`;
  return `v0.${bytesToBase64(hexToBytes(sha256(new TextEncoder().encode(signed))))}`;
}

/** What the partner's tills read from a QR code to mix the colour of a scan. */
export function extractPelmontQRData(item: ColorItem): string {
  const curve = extractPelmontCurve(item);
  if (!curve) throw new Error('curve is required');
  const { color_name, sigv1, sig, scan_uuid } = getScan(item)?.extra_data ?? {};
  const id = encodeUuid(scan_uuid);
  const values = percentText(curve);
  const name = (color_name || '[Custom Scan]').slice(0, maxNameLength);
  const signature = sigv1 || sig || createSigLocal(values, id);
  const gloss = extractGloss(item)?.toFixed(1) ?? '';
  return `ColorName: ${name}, Curve: [${values}], GU60: [${gloss}], ID: [${id}], Signature: [${signature}]`;
}

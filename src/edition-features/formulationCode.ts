import { hexToBytes } from '@noble/hashes/utils.js';
import { CurrentUser } from '@/account/CurrentUser';
import type { ColorItem } from '@/app/hooks/extractColorProvider';
import { getScan } from '@/color/items/getScan';
import { bytesToBase64 } from '@/lib/base64';
import { toRecord, toText } from '@/lib/json';
import { sha256 } from '@/lib/sha256';
import { fetch } from '@/platform/fetch';
import { encodeUuid } from '@/platform/ids/identifiers';
import { settings } from '@/platform/settings';
import { extractGloss, extractPelmontCurve, isTolvaneFormulationScan } from './formulationScan';

const maxNameLength = 50;

/** Whole percents, whichever way the instrument writes them. */
const percentText = (curve: readonly number[]): string => {
  const factor = Math.max(...curve) < 1.05 ? 100 : 1;
  return curve.map((value) => (value * factor).toFixed(5)).join(',');
};

function createSigLocal(curve: string, id: string): string {
  const signed = `${JSON.stringify({ ID: id, Curve: curve })}-${settings.formulationSigningConstant}`;
  return `v0.${bytesToBase64(hexToBytes(sha256(new TextEncoder().encode(signed))))}`;
}

interface Formulation {
  /** What a signature stands for. */
  text: string;
  /** The service's, an older one, or that of the app itself. */
  signature: string;
}

const withSignature = ({ text, signature }: Formulation) => `${text}, Signature: [${signature}]`;

function formulationOf(items: readonly ColorItem[], name?: string): Formulation {
  const item = items.find(isTolvaneFormulationScan);
  const curve = extractPelmontCurve(item);
  if (!curve) throw new Error('curve is required');
  const { color_name, sigv1, sig, scan_uuid } = getScan(item)?.extra_data ?? {};
  const id = encodeUuid(scan_uuid);
  const values = percentText(curve);
  const shownName = (name || color_name || '[Custom Scan]').slice(0, maxNameLength);
  const gloss = extractGloss(item)?.toFixed(1) ?? '';
  return {
    text: `ColorName: ${shownName}, Curve: [${values}], GU60: [${gloss}], ID: [${id}]`,
    signature: toText(sigv1) ?? toText(sig) ?? createSigLocal(values, id),
  };
}

/** What the partner's tills read from a QR code to mix the colour of a scan. */
export const formulationCodeOf = (item: ColorItem): string => withSignature(formulationOf([item]));

const longestSigningMs = 30_000;

/** Nothing when the service can't be reached or refuses. */
async function createSigOnline(qr_string: string): Promise<string | null> {
  try {
    const response = await fetch(`${settings.formulationSigningUrl}/qr-sign`, {
      method: 'POST',
      headers: {
        'Content-Type': 'application/json',
        'x-session-token': CurrentUser.session_token ?? '',
      },
      body: JSON.stringify({ qr_string }),
      limitMs: longestSigningMs,
    });
    return response.ok ? (toText(toRecord(await response.json()).signature) ?? null) : null;
  } catch {
    return null;
  }
}

interface QRDataOptions {
  override_name?: string;
  /** Ask the partner for a signature, unless the scan has one of the partner's. */
  use_online_sig?: boolean;
}

/** The code of the first item that can be mixed, and the signature if the partner has given a new one. */
export async function extractPelmontQRData(
  items: readonly ColorItem[],
  { override_name, use_online_sig = false }: QRDataOptions = {},
): Promise<{ qrString: string; didUpdateSignature: boolean; signature: string | null }> {
  const formulation = formulationOf(items, override_name);
  const didUpdateSignature = use_online_sig && formulation.signature.startsWith('v0');
  const signature = didUpdateSignature ? await createSigOnline(formulation.text) : null;
  return {
    qrString: withSignature(signature ? { ...formulation, signature } : formulation),
    didUpdateSignature,
    signature,
  };
}

import { type JsonRecord, toNumber, toRecord, toText } from '@/lib/json';
import { fetch } from '@/platform/fetch';
import { settings } from '@/platform/settings';

interface PictureSource {
  /** The content of a picture file, without a prefix. Where it is given, the address doesn't count. */
  imageBase64?: string;
  imageUrl?: string;
}

/** A point of the picture, or a part of it by its name, and the color to paint there. */
export interface WallSelection {
  tapX?: number;
  tapY?: number;
  region?: string;
  targetColor: string;
}

interface RecoloredPicture extends PictureSource {
  /** The latest last. */
  selections: readonly WallSelection[];
  imageWidth: number;
  imageHeight: number;
}

function bodyOf({ imageBase64, imageUrl }: PictureSource) {
  if (imageBase64) return { image_base64: imageBase64 };
  return imageUrl ? { image_url: imageUrl } : {};
}

/** Without the app's common headers: the service belongs to somebody else. */
async function post(path: string, body: object, action: string): Promise<JsonRecord> {
  const answer = await fetch(settings.wallPainter.url + path, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
  if (answer.ok) return toRecord(await answer.json());
  throw new Error(`${action} failed (${answer.status}): ${await answer.text().catch(() => '')}`);
}

function readList(json: unknown): JsonRecord[] {
  if (!Array.isArray(json)) throw new Error('The answer of the wall painter is incomplete');
  return json.map(toRecord);
}

/** Finds the surfaces of a room. */
export async function analyzeImage(source: PictureSource) {
  const { regions, image_width, image_height } = await post('/analyze', bodyOf(source), 'Analyze');
  return {
    regions: readList(regions).map(({ type, area_percentage }) => ({
      type: toText(type),
      areaPercentage: toNumber(area_percentage),
    })),
    imageWidth: toNumber(image_width),
    imageHeight: toNumber(image_height),
  };
}

export async function recolorWall({ selections, imageWidth, imageHeight, ...source }: RecoloredPicture) {
  const body = {
    selections: selections.map(({ tapX = 0, tapY = 0, region = '', targetColor }) => ({
      tap_x: tapX,
      tap_y: tapY,
      region,
      target_color: targetColor,
    })),
    image_width: imageWidth,
    image_height: imageHeight,
    ...bodyOf(source),
  };
  const { result_base64, masks_base64, segments } = await post('/recolor', body, 'Wall recolor');
  return {
    resultBase64: toText(result_base64),
    masksBase64: toText(masks_base64),
    segments: readList(segments).map(({ area_percentage }) => ({
      areaPercentage: toNumber(area_percentage),
    })),
  };
}

/** Wakes the service, which sleeps while nobody paints. */
export function prewarmServer(): void {
  fetch(`${settings.wallPainter.url}/health`).catch(() => {});
}

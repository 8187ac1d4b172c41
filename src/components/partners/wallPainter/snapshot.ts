/*
 * Turns the mounted canvas into a PNG in the exports directory and then either offers it for
 * sharing or copies it to the pictures directory. Both ways begin with the same snapshot, and a
 * failed capture rejects before anything is shared, copied or announced.
 */
import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';
import { AlertManager } from '@/app/alerts/AlertManager';
import { EXPORTS_DIRECTORY } from '@/export/exportFiles';
import { strings } from '@/i18n/strings';
import { capture } from '@/platform/capture';
import { files } from '@/platform/files';
import { share } from '@/platform/share';

/** Draws the painted room into a file. */
async function takeSnapshot(canvas: RefObject<ViewInstance | null>): Promise<string> {
  const drawn = await capture(canvas, { format: 'png', quality: 1 });
  if (!drawn) throw new Error('The picture could not be taken');
  // The time in milliseconds keeps a later snapshot from taking the name of an earlier one.
  const path = `${EXPORTS_DIRECTORY}/wall-painter-${Date.now()}.png`;
  await files.move(drawn, path);
  return path;
}

export async function shareSnapshot(canvas: RefObject<ViewInstance | null>): Promise<void> {
  const path = await takeSnapshot(canvas);
  // The path is a bare one, so the scheme is put before it here.
  await share.file({ url: `file://${path}`, mimeType: 'image/png', title: strings.wall_painter.share });
}

/** Puts the picture among the user's photos. */
export async function saveSnapshot(canvas: RefObject<ViewInstance | null>): Promise<void> {
  // Copied rather than moved, so the snapshot in the exports directory stays. The alert comes last
  // and therefore only after a copy that succeeded.
  const path = await takeSnapshot(canvas);
  await files.copy(path, `${files.pictures}/WallPainter-${Date.now()}.png`);
  AlertManager.showAlert(strings.wall_painter.saved_title, strings.wall_painter.saved_message);
}

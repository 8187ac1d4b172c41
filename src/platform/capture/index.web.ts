import { toJpeg, toPng } from 'html-to-image';
import { xmlCharacters } from '@/lib/xmlCharacters';
import { files } from '../files';
import { newFileIn } from '../storage/newFileIn';
import type { Capture } from './types';

/** The picture is drawn from the elements as XML. What must not stand there can't be seen anyway. */
function cleanTexts(element: HTMLElement): void {
  const walker = document.createTreeWalker(element, NodeFilter.SHOW_ELEMENT | NodeFilter.SHOW_TEXT);
  for (let node: Node | null = element; node; node = walker.nextNode()) {
    const parts = node instanceof Element ? [...node.attributes] : [node];
    for (const part of parts) {
      const cleaned = xmlCharacters(part.nodeValue ?? '');
      if (cleaned !== part.nodeValue) part.nodeValue = cleaned;
    }
  }
}

export const capture: Capture = async (view, { format = 'jpg', quality = 0.9 } = {}) => {
  const element = view.current as unknown as HTMLElement | null;
  if (!element) return undefined;
  cleanTexts(element);
  const draw = format === 'jpg' ? toJpeg : toPng;
  // Views are often drawn far above the screen; the picture shows them in place.
  const picture = await draw(element, {
    quality,
    pixelRatio: 2,
    style: { position: 'static', top: '0', left: '0', transform: 'none' },
  });
  const path = newFileIn(files.caches, format);
  await files.writeBase64(path, picture.slice(picture.indexOf(',') + 1));
  return `file://${path}`;
};

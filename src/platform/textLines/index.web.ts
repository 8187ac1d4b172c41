import type { TextLine, TextLines } from './types';

/** Characters on one line have the same top, but for a fraction of a point. */
const sameLine = 2;

function measure(element: HTMLElement): TextLine[] {
  const lines: (TextLine & { top: number; left: number })[] = [];
  const walker = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  const range = document.createRange();
  for (let node = walker.nextNode(); node; node = walker.nextNode()) {
    const text = node.textContent ?? '';
    for (let at = 0; at < text.length; at++) {
      range.setStart(node, at);
      range.setEnd(node, at + 1);
      const box = range.getBoundingClientRect();
      const line = lines.at(-1);
      if (line && (box.width === 0 || Math.abs(line.top - box.top) < sameLine)) {
        line.text += text[at];
        line.width = Math.max(line.width, box.right - line.left);
      } else {
        lines.push({ text: text[at], width: box.width, top: box.top, left: box.left });
      }
    }
  }
  return lines.map(({ text, width }) => ({ text, width }));
}

/** A browser reports no lines: they are measured whenever the text or its place changes. */
export const textLines: TextLines = (listener) => {
  let observers: { disconnect(): void }[] = [];
  return {
    ref(element: HTMLElement | null) {
      for (const observer of observers) observer.disconnect();
      observers = [];
      if (!element) return;
      const report = () => listener(measure(element));
      const size = new ResizeObserver(report);
      size.observe(element);
      const content = new MutationObserver(report);
      // A smaller type may break anew within the same place.
      content.observe(element, {
        childList: true,
        characterData: true,
        subtree: true,
        attributeFilter: ['style'],
      });
      observers = [size, content];
    },
  };
};

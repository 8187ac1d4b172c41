import { useEffect, useState } from 'react';
import { fetch } from '../fetch';
import type { PdfViewProps } from './types';

/** The browser's own viewer. It gets the document itself, as the app's page may not show pages of others. */
export function PdfView({ resource }: PdfViewProps) {
  const [address, setAddress] = useState<string>();
  const [isRead, setRead] = useState(false);
  useEffect(() => {
    const stop = new AbortController();
    let shown: string | undefined;
    async function load() {
      const answer = await fetch(resource, { signal: stop.signal });
      if (!answer.ok) return;
      const document = new Blob([await answer.arrayBuffer()], { type: 'application/pdf' });
      if (stop.signal.aborted) return;
      shown = URL.createObjectURL(document);
      setAddress(shown);
    }
    // A document that can't be loaded leaves the page empty.
    load().catch(() => {});
    return () => {
      stop.abort();
      if (shown) URL.revokeObjectURL(shown);
    };
  }, [resource]);
  return (
    address && (
      <iframe
        title="PDF"
        src={address}
        onLoad={() => setRead(true)}
        style={{ flex: 1, border: 0, opacity: isRead ? 1 : 0, transition: 'opacity 250ms' }}
      />
    )
  );
}

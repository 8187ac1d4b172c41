export interface PdfViewProps {
  /** Web address of the document. */
  resource: string;
  /** The document has opened outside of the app, so that the page has nothing to show. */
  onShownOutside: () => void;
}

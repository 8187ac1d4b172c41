import { useNavigationParam } from '@/navigation/useNavigationParam';
import { PdfView } from '@/platform/PdfView';
import { OuterWrapper } from '@/ui/pagePrimitives';

/** A document that a link of the app leads to. */
export function PdfViewerPage() {
  const resource = useNavigationParam<string>('resource');
  return <OuterWrapper withHeaderInset>{resource && <PdfView resource={resource} />}</OuterWrapper>;
}

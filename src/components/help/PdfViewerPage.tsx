/*
 * Shows the document named by the route's resource, or an empty page without one. When it is shown
 * outside, the page goes back, provided it still has the focus.
 */
import { useNavigation } from '@react-navigation/native';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { PdfView } from '@/platform/PdfView';
import { OuterWrapper } from '@/ui/pagePrimitives';

/** A document that a link of the app leads to. */
export function PdfViewerPage() {
  const navigation = useNavigation();
  const resource = useNavigationParam<string>('resource');
  const leave = () => navigation.isFocused() && navigation.goBack();
  return (
    <OuterWrapper withHeaderInset>
      {resource && <PdfView resource={resource} onShownOutside={leave} />}
    </OuterWrapper>
  );
}

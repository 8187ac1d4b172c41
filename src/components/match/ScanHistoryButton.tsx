/*
 * A button that opens the ScanHistory route in its scanHistory mode; it must be rendered inside a
 * navigation container, where useNavigation finds its navigator.
 */
import { useNavigation } from '@react-navigation/native';
import { strings } from '@/i18n/strings';
import { PlainButton } from '@/ui/buttons/PlainButton';

export function ScanHistoryButton() {
  const navigation = useNavigation();
  const open = () => navigation.navigate('ScanHistory', { historyScreenMode: 'scanHistory' });
  return <PlainButton onPress={open}>{strings.buttons.view_scan_history}</PlainButton>;
}

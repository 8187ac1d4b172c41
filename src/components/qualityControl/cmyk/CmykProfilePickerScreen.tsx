/*
 * Lets the user pick a CMYK profile from fixed groups, without import. The general profile picker
 * draws the list; usePickerChoice hands the chosen id to the opener by its token and closes the
 * page.
 */
import { ProfilePickerScreen } from '@/components/settings/profilePicker/ProfilePickerScreen';
import type { RouteParams } from '@/navigation/RouteParams';
import { usePickerChoice } from './usePickerChoice';

// Others in the team lack what the user has imported.
const groups = ['recommended', 'reference', 'legacy', 'standard'] as const;

interface Props {
  route: { params: RouteParams['CmykProfilePicker'] };
}

export function CmykProfilePickerScreen({ route }: Props) {
  const { selectedId, callbackToken } = route.params;
  const choose = usePickerChoice(callbackToken);
  return (
    <ProfilePickerScreen onSelect={choose} selectedId={selectedId} groups={groups} allowImport={false} />
  );
}

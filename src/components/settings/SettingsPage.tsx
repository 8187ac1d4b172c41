/*
 * Puts the settings page together from sections, chosen by the edition and by the rights of the
 * user. The stored settings are loaded here and handed with their change function to the
 * instrument section; the other sections get no props.
 */
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { themeManager } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { DeveloperSection } from './developer/DeveloperSection';
import { AccountSection } from './sections/AccountSection';
import { ColorSection } from './sections/ColorSection';
import { ColorSummary } from './sections/ColorSummary';
import { GeneralSection } from './sections/GeneralSection';
import { InstrumentSection } from './sections/InstrumentSection';
import { OfflineColorInfo } from './sections/OfflineColorInfo';
import { useStoredSettings } from './useStoredSettings';

/** Every setting that holds for the whole app. */
export function SettingsPage() {
  const [stored, change] = useStoredSettings();
  // `hasDeveloperAccess` opens the developer section, while `is_developer` brings the colour
  // section to editions that otherwise lack it, so a Daxmoor user sees it only as a developer.
  const { isAnonymous, hasDeveloperAccess, is_developer } = useCurrentUser();
  const { isBrantix, isDaxmoor, isPelmont } = themeManager;
  // The instrument section needs the loaded values, so no section appears before them.
  if (!stored) return <PageLoadingView />;
  return (
    <OuterWrapper withHeaderInset>
      <AppScrollView>
        {!isAnonymous && !isDaxmoor && <AccountSection />}
        {isBrantix && <OfflineColorInfo />}
        {hasDeveloperAccess && <DeveloperSection />}
        <InstrumentSection stored={stored} onChange={change} />
        {isPelmont && <ColorSummary />}
        {(is_developer || !(isPelmont || isDaxmoor)) && <ColorSection />}
        <GeneralSection />
      </AppScrollView>
    </OuterWrapper>
  );
}

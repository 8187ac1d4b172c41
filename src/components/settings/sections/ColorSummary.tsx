/*
 * Shows the colour conditions as one line of text in a row without `onPress`, which therefore
 * can't be tapped.
 */
import { useIlluminantAndObserver, useMeasurementMode } from '@/app/hooks/storeHooks';
import { observerName } from '@/color-science/conditions';
import { strings } from '@/i18n/strings';
import { Section } from '../rows/itemPrimitives';
import { SettingsItem } from '../rows/SettingsItem';

/** For an edition whose users can't change them. */
export function ColorSummary() {
  const [illuminant, observer] = useIlluminantAndObserver();
  // Joined in this order with " / " between; the last part is fixed text and isn't read from the
  // settings.
  const conditions = [illuminant, observerName(observer), useMeasurementMode(), '∆E76'];
  return (
    <Section>
      <SettingsItem title={strings.settings.color_settings} desc={conditions.join(' / ')} />
    </Section>
  );
}

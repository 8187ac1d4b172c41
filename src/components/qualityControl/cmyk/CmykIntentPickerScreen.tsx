/*
 * Lists the rendering intents for one CMYK profile and hands the pressed one to whoever opened the
 * page. The route carries only texts; usePickerChoice finds the opener's callback by its token and
 * closes the page after the choice.
 */
import { intentDescriptions } from '@/components/settings/colorFormat/intentDescriptions';
import { useAvailableIntents } from '@/components/settings/colorFormat/useAvailableIntents';
import { ChoiceRow } from '@/components/settings/rows/ChoiceRow';
import type { RouteParams } from '@/navigation/RouteParams';
import { AppScrollView } from '@/ui/AppScrollView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { usePickerChoice } from './usePickerChoice';

const standardIntents = ['Perceptual', 'Relative', 'Saturation', 'Absolute'];

interface Props {
  route: { params: RouteParams['CmykIntentPicker'] };
}

export function CmykIntentPickerScreen({ route }: Props) {
  const { profileId, selectedIntent, callbackToken } = route.params;
  const choose = usePickerChoice(callbackToken);
  // An intent is its own text throughout: the row's key and title, the key into intentDescriptions
  // and the value handed back. One without a description still gets a row.
  const intents = useAvailableIntents(profileId, standardIntents);
  return (
    <OuterWrapper>
      <AppScrollView>
        {intents.map((intent) => (
          <ChoiceRow
            key={intent}
            title={intent}
            desc={intentDescriptions[intent]?.()}
            selected={intent === selectedIntent}
            onPress={() => choose(intent)}
          />
        ))}
      </AppScrollView>
    </OuterWrapper>
  );
}

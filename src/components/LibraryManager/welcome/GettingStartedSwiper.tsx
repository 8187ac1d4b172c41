/*
 * Lays out the onboarding steps as pages of a pager. The last one gets a button that stores that
 * the welcome was seen and then opens the libraries.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { Pager } from '@/ui/Pager';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { useRoomBelow } from '@/ui/useRoomBelow';
import { libraryManagerSettings } from '../libraryManagerSettings';
import { OnboardingStep } from './OnboardingStep';
import { onboardingSteps } from './onboardingSteps';

/** What users read before they first see their libraries. The last page leads on. */
export function GettingStartedSwiper() {
  const navigation = useNavigation();
  const paddingBottom = useRoomBelow(0);

  async function goOn() {
    await libraryManagerSettings.setHasSeenWelcome(true);
    // The user may leave while the flag is being stored, and the libraries must not open over
    // another page then. Replacing takes the welcome out of the stack, so going back doesn't
    // return to it.
    if (navigation.isFocused()) navigation.dispatch(StackActions.replace('ProductGroups'));
  }

  return (
    <OuterWrapper withHeaderInset style={{ paddingBottom }}>
      <Pager>
        {onboardingSteps.map((step, index) => (
          <OnboardingStep
            key={step.header}
            {...step}
            onContinue={index === onboardingSteps.length - 1 ? () => void goOn() : undefined}
          />
        ))}
      </Pager>
    </OuterWrapper>
  );
}

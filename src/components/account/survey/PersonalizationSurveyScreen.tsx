/*
 * Shows one page of the survey and, at its end, hands the answers to a queue and leads the user on
 * into the app. The same component serves both pages and tells them apart by `params.step`. The
 * first page pushes a second instance and passes its answers along as params; the second adds the
 * use case. Both ways out run through `finish`: Done on the second page, and Skip on either one.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { onboardingSurveyQueue } from '@/account/survey/surveyQueue';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import type { RouteParams } from '@/navigation/RouteParams';
import { useBackHandler } from '@/navigation/useBackHandler';
import { guid } from '@/platform/ids/identifiers';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { NavTextButton } from '@/ui/header/NavTextButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { buildSurveyExtras } from './buildSurveyExtras';
import { OptionList } from './OptionList';
import { INDUSTRY_OPTIONS, USE_CASE_OPTIONS } from './surveyOptions';

type Params = RouteParams['PersonalizationSurvey'];

/** Asks a new user two questions, one on each page. Nothing that goes wrong with the answers holds the user up. */
export function PersonalizationSurveyScreen({ route: { params } }: { route: { params?: Params } }) {
  const navigation = useNavigation();
  const isFirst = params?.step !== 2;
  // Params prefill the first page alone. On the second, `params.industry` is the answer from
  // before, and `choice` has to start empty or it would be taken for the use case.
  const [choice, setChoice] = useState(isFirst ? params?.industry : undefined);
  const [otherText, setOtherText] = useState((isFirst && params?.industryOther) || '');
  const [isBusy, setBusy] = useState(false);
  // A ref changes at once, whereas `isBusy` shows only after the next render. Without it two quick
  // presses could both get through and send two submissions with different ids.
  const isSubmitted = useRef(false);
  const texts = strings.personalization_survey;

  const answers = isFirst
    ? { industry: choice, industryOther: otherText }
    : {
        industry: params.industry,
        industryOther: params.industryOther,
        useCase: choice,
        useCaseOther: otherText,
      };

  // Skipping also sends what has been chosen so far, so Skip on the second page still carries the
  // industry.
  async function finish(skipped: boolean) {
    if (isSubmitted.current) return;
    isSubmitted.current = true;
    setBusy(true);
    const extras = buildSurveyExtras(answers, new Date(), skipped);
    // Without the catch a rejection would end `finish` here, with the guard set and the button
    // still loading.
    await onboardingSurveyQueue
      .submit({ ...extras, onboarding_survey_submission_id: guid() })
      .catch(() => {});
    await navigationService.proceedAfterAuth(CurrentUser);
  }

  // `push` and not `navigate`, because the target has the name of the current route: a new page
  // with its own state is needed, not new params for this one.
  const goOn = () =>
    navigation.dispatch(
      StackActions.push('PersonalizationSurvey', { step: 2, industry: choice, industryOther: otherText }),
    );

  // There is no way back to the sign-in, and the first page still lies below the second.
  useBackHandler(() => isFirst);
  useEffect(
    () => appTracker.trackScreenView(isFirst ? 'PersonalizationSurvey' : 'PersonalizationSurveyStep2'),
    [isFirst],
  );
  // The effect below sets the header once per navigation object, so a plain closure would keep the
  // answers of the first render. The effect event sees the latest ones.
  const skip = useEffectEvent(() => void finish(true));
  useEffect(() => {
    navigation.setOptions({
      headerRight: () => <NavTextButton right title={strings.buttons.skip} onPress={() => skip()} />,
    });
  }, [navigation]);

  return (
    <OuterWrapper withHeaderInset>
      <AppScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <View style={styles.dots}>
          <Dot isCurrent={isFirst} />
          <Dot isCurrent={!isFirst} />
        </View>
        <Text huge bold center primary>
          {isFirst ? texts.industry_question : texts.use_case_question}
        </Text>
        <Text medium center color={themeProvider.colors.primary.contentSubtle}>
          {texts.select_one}
        </Text>
        <OptionList
          options={isFirst ? INDUSTRY_OPTIONS : USE_CASE_OPTIONS}
          value={choice}
          otherText={otherText}
          onChoose={setChoice}
          onChangeOtherText={setOtherText}
        />
      </AppScrollView>
      <FloatingActionBar
        noTabBar
        buttons={[
          {
            label: isFirst ? strings.common.continue : strings.buttons.done,
            onPress: isFirst ? goOn : () => void finish(false),
            disabled: !choice || isBusy,
            loading: isBusy,
          },
        ]}
      />
    </OuterWrapper>
  );
}

function Dot({ isCurrent }: { isCurrent: boolean }) {
  const { contentImportant, contentSubtle } = themeProvider.colors.primary;
  return <View style={[styles.dot, { backgroundColor: isCurrent ? contentImportant : contentSubtle }]} />;
}

const styles = StyleSheet.create({
  page: {
    paddingHorizontal: scale(20),
    paddingTop: verticalScale(16),
    paddingBottom: verticalScale(130),
    gap: verticalScale(14),
  },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: scale(8) },
  dot: { width: scale(8), height: scale(8), borderRadius: scale(4) },
});

import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { fetchAppReviewState } from '@/app/review/appReviewState';
import { updateAppReviewState } from '@/app/review/updateAppReviewState';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { rating } from '@/platform/rating';
import { categoryForScore } from './categoryForScore';
import { isSurveyDue } from './isSurveyDue';
import { NpsSurveyModal } from './NpsSurveyModal';

/** Asks users who know the app by now whether they recommend it, and leads them to a review or to the support. */
export function NpsSurveyDialog() {
  const navigation = useNavigation();
  const [isVisible, setVisible] = useState(false);
  const wasShown = useRef(false);

  useFocusEffect(
    useCallback(() => {
      let isLeft = false;
      async function showWhenDue() {
        if (wasShown.current) return;
        const isDue = isSurveyDue(await fetchAppReviewState());
        // Over another page nobody would know what is asked about.
        if (isLeft || wasShown.current || !isDue) return;
        wasShown.current = true;
        setVisible(true);
        // Who closes the app instead of answering has been asked too.
        void updateAppReviewState.recordNpsPrompt({ action: 'dismissed' });
      }
      // What can't be read now is asked for again on the way back to this page.
      showWhenDue().catch(() => {});
      return () => {
        isLeft = true;
      };
    }, []),
  );

  function finish(score: number, action: 'dismissed' | 'review' | 'feedback') {
    appTracker.trackNpsSurvey({ score, category: categoryForScore(score), action });
    void updateAppReviewState.recordNpsPrompt({ score, action });
    setVisible(false);
  }

  function follow(score: number) {
    const category = categoryForScore(score);
    if (category === 'promoter') {
      finish(score, 'review');
      void rating.ask();
      return;
    }
    finish(score, 'feedback');
    const { feedback_title_passive, feedback_title_detractor, feedback_description_label } = strings.nps;
    navigation.navigate('RootContactSupport', {
      npsFeedback: true,
      headerTitle: category === 'passive' ? feedback_title_passive : feedback_title_detractor,
      descriptionLabel: feedback_description_label,
      issueType: 'suggestion',
      internalNote: `Submitted via NPS survey - score ${score}/10 (${category})`,
    });
  }

  return (
    <NpsSurveyModal
      visible={isVisible}
      onScoreSelected={(score) => appTracker.trackNpsSurvey({ score, category: categoryForScore(score) })}
      onPrimaryAction={follow}
      onDismiss={(score) => (score === undefined ? setVisible(false) : finish(score, 'dismissed'))}
    />
  );
}

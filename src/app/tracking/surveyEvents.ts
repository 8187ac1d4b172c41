import { store } from '../state/store';
import { EventType } from './eventTypes';
import { type SurveyProgress, surveyEvent } from './surveyEvent';
import { analyticsClient, neverFail, trackEvent, userProperties } from './trackEvent';

interface NpsAnswer {
  score: number;
  category: string;
  action?: string;
}

export const surveyEvents = {
  trackNpsSurvey: ({ score, category, action }: NpsAnswer) =>
    trackEvent(EventType.NpsSurvey, () => ({ npsCategory: category, npsAction: action, npsScore: score })),

  trackOnboardingSurvey: (progress: SurveyProgress) =>
    void neverFail(async () => {
      const { name, properties } = surveyEvent(progress);
      const surveyEnvironment = store.getState().app.serviceURLs.name;
      analyticsClient.capture(name, { surveyEnvironment, ...userProperties(), ...properties });
    }),
};

import { CommonActions, useNavigation } from '@react-navigation/native';

/** Closes the pages of a job, but not what else has been opened since. Answers whether there were any. */
export function useCloseJobPages(jobUUID: string): () => boolean {
  const navigation = useNavigation();
  const isOfJob = (params: object = {}) => 'jobUUID' in params && params.jobUUID === jobUUID;
  return () => {
    const state = navigation.getState();
    if (!state?.routes.some(({ params }) => isOfJob(params))) return false;
    const routes = state.routes.filter(({ params }) => !isOfJob(params));
    navigation.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
    return true;
  };
}

import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { cas } from '@/account/cas';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';
import { waitAtMost } from '@/lib/waitAtMost';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { libraryManagerSettings } from '../libraryManagerSettings';
import { GettingStartedSwiper } from './GettingStartedSwiper';

const longestWaitMs = 5000;

/** Leads to the libraries; whoever comes for the first time reads what they are. */
export function Welcome() {
  const navigation = useNavigation();
  const [isNewHere, setNewHere] = useState(false);

  useEffect(() => {
    let isLeft = false;
    async function decide() {
      // The profile says which libraries the user may see, but they can come without it.
      await waitAtMost(longestWaitMs, cas.fetchProfile()).catch(() => {});
      void QPSyncMan.Instance.startSync();
      const hasSeen = await libraryManagerSettings.hasSeenWelcome().catch(() => false);
      if (isLeft) return;
      if (hasSeen) navigation.dispatch(StackActions.replace('ProductGroups'));
      else setNewHere(true);
    }
    void decide();
    return () => {
      isLeft = true;
    };
  }, [navigation]);

  return isNewHere ? <GettingStartedSwiper /> : <PageLoadingView />;
}

import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { loadSubscription } from '@/search/packages/loadSubscription';

/**
 * Leads to the list of packages. `onChosen` follows the download of the chosen one, also when that was cancelled: the
 * filters of another package would find nothing in it.
 */
export function usePackageChoice(onChosen: () => Promise<void>) {
  const navigation = useNavigation();
  const [isPackageLoading, setPackageLoading] = useState(false);

  const choosePackage = () =>
    navigation.navigate('SelectSubscription', {
      handleSubscriptionSelected: (chooser, chosen) => {
        chooser.dispatch(StackActions.popToTop());
        setPackageLoading(true);
        const end = () => setPackageLoading(false);
        const show = () =>
          void onChosen()
            .catch(() => {})
            .finally(end);
        loadSubscription({ subscription: chosen, navigation, onComplete: show, onCancelled: show }).catch(
          end,
        );
      },
    });

  return { choosePackage, isPackageLoading };
}

import { useNavigation } from '@react-navigation/native';
import { useProductSubscription } from '@/app/hooks/useProductSubscription';

/** Opens the download of the active package's library. Whoever cancels it finds the page as it was. */
export function useLibraryOffer(onDownloaded: () => void) {
  const navigation = useNavigation();
  const subscriptionForDownload = useProductSubscription();
  return () =>
    navigation.navigate('DownloadProducts', {
      subscriptionForDownload,
      onProductDownloadComplete: onDownloaded,
    });
}

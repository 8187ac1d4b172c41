import type { ImageSourcePropType } from 'react-native';
import { useRootState } from '@/app/hooks/useRootState';
import type { RootState } from '@/app/state/RootState';
import { themeProvider } from '@/theme/themeManager';
import { NavTitleWithImage } from './NavTitleWithImage';

function packagePicture({ productSearch }: RootState): string | undefined {
  const images = productSearch.productSubscription?.theme?.images;
  return images?.banner?.png || images?.splash?.png || undefined;
}

/** The active package's banner, or `image` where there is none or the edition shows its own pictures. */
export function ThemedNavImageHeader({ image }: { image: ImageSourcePropType }) {
  const uri = useRootState(packagePicture);
  const usesPackage = uri && !themeProvider.options.hidePackageBanners;
  return <NavTitleWithImage image={usesPackage ? { uri } : image} />;
}

import { HeaderHeightContext } from '@react-navigation/elements';
import { useContext } from 'react';
import { host } from '@/platform/host';

/** The height of the header that lies over the page; 0 on android, where the page begins below it. */
export function useHeaderOverPage(): number {
  const height = useContext(HeaderHeightContext) ?? 0;
  return host.os === 'ios' ? height : 0;
}

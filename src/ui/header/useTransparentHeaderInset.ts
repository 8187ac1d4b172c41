import { useHeaderInset } from './useHeaderInset';

/** Keeps what scrolls clear of a see-through header; on android there is none, so only `extra` stays. */
export function useTransparentHeaderInset(extra = 0) {
  const headerInset = useHeaderInset();
  const paddingTop = headerInset + extra;
  return { headerInset, paddingTop, contentContainerStyle: { paddingTop } };
}

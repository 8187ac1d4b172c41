import { TRANSPARENT_HEADER_INSET } from './headerInset';

/** Keeps what scrolls clear of a see-through header; on android there is none, so only `extra` stays. */
export function useTransparentHeaderInset(extra = 0) {
  const headerInset = TRANSPARENT_HEADER_INSET;
  const paddingTop = headerInset + extra;
  return { headerInset, paddingTop, contentContainerStyle: { paddingTop } };
}

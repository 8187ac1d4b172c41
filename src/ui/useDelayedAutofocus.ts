import { type RefObject, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

/** Focuses the field that takes the reference, once the screen has slid in. */
export function useDelayedAutofocus(isWanted = true): RefObject<TextInput | null> {
  const field = useRef<TextInput>(null);
  const latest = useRef(isWanted);
  useEffect(() => {
    latest.current = isWanted;
  }, [isWanted]);
  useEffect(() => {
    setTimeout(() => {
      if (latest.current) field.current?.focus();
    }, 500);
  }, []);
  return field;
}

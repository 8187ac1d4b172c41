/*
 * Reads the identity on the first render, then keeps that object.
 */
import { useState } from 'react';
import { getThemeIdentity, type ThemeIdentity } from './identity';

export function useThemeIdentity(): ThemeIdentity {
  const [identity] = useState(getThemeIdentity);
  return identity;
}

import type { ReactNode } from 'react';

interface HideableProps {
  /** Of several reasons one is enough. */
  hidden: boolean | readonly boolean[];
  children: ReactNode;
}

export const Hideable = ({ hidden, children }: HideableProps) =>
  [hidden].flat().includes(true) ? null : children;

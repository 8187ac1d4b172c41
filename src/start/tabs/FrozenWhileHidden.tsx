import { type ReactNode, Suspense, use } from 'react';

const never = new Promise<never>(() => {});

function Waiting({ isHidden, children }: FrozenWhileHiddenProps) {
  if (isHidden) use(never);
  return children;
}

interface FrozenWhileHiddenProps {
  isHidden: boolean;
  children: ReactNode;
}

/** Keeps the state of a hidden page, but draws it only when it shows again. */
export const FrozenWhileHidden = (props: FrozenWhileHiddenProps) => (
  <Suspense fallback={null}>
    <Waiting {...props} />
  </Suspense>
);

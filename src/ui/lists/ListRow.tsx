import { memo, type ReactElement, type ReactNode } from 'react';
import { shallowEqual } from 'react-redux';

/** With the toolkit's own 10, a list thrown hard shows blank areas. */
export const rowsPerBatch = 30;

type ListRowProps<Info extends object> = Info & {
  renderItem: ((info: Info) => ReactNode) | undefined;
  /** What else the row shows; a change draws it again. */
  extraData: unknown;
};

interface AnyInfo {
  separators?: unknown;
}

/** The toolkit's lists draw all their rows again whenever one is added. This row stays until its own data change. */
export const ListRow = memo(
  function ListRow({ renderItem, extraData, ...info }: ListRowProps<AnyInfo>) {
    return renderItem?.(info);
  },
  // Section lists make the separators' functions anew each time.
  ({ separators: _, ...before }, { separators, ...after }) => shallowEqual(before, after),
) as <Info extends object>(props: ListRowProps<Info>) => ReactElement;

import type { SectionListProps } from 'react-native';

/** For a list whose rows change their height: what tells it where each of them is. */
export type UseRowPlaces = () => Pick<SectionListProps<unknown>, 'CellRendererComponent' | 'getItemLayout'>;

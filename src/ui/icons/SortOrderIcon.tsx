/*
 * Shows the direction of a sorting; anything but descending, even no order, gets the ascending
 * picture.
 */
import { Icons } from '@/res/Images';
import { GetVIcon } from './GetVIcon';
import { iconSize } from './iconSize';

interface SortOrderIconProps {
  order?: 'ascending' | 'descending';
  size?: number;
}

export const SortOrderIcon = ({ order, size = iconSize(36) }: SortOrderIconProps) => (
  <GetVIcon src={order === 'descending' ? Icons.descending : Icons.ascending} size={size} />
);

import type { ComponentProps } from 'react';
import { themeManager } from '@/theme/themeManager';
import { FilterBar } from './FilterBar';
import { FilterHeaderBar } from './FilterHeaderBar';

const { isQuillet, isNorvette, isBrenlo, isHorvane } = themeManager;

/** Whether the filters stand beside a heading of the results. */
export const isFilterBarHeading = isQuillet || isNorvette || isBrenlo || isHorvane;

/** The filters above a result list, in the edition's form. */
export const FilterBarChooser = (props: ComponentProps<typeof FilterHeaderBar>) =>
  isFilterBarHeading ? <FilterHeaderBar {...props} /> : <FilterBar {...props} />;

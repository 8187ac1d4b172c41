import type { ComponentProps } from 'react';
import { themeManager } from '@/theme/themeManager';
import { FilterBar } from './FilterBar';
import { FilterHeaderBar } from './FilterHeaderBar';

const { isQuillet, isNorvette, isBrenlo, isHorvane } = themeManager;

/** The filters above a result list, in the edition's form. */
export const FilterBarChooser = (props: ComponentProps<typeof FilterHeaderBar>) =>
  isQuillet || isNorvette || isBrenlo || isHorvane ? (
    <FilterHeaderBar {...props} />
  ) : (
    <FilterBar {...props} />
  );

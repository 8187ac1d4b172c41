import { observerText } from '@/color-science/conditions';

/** Measurement conditions as people write them: "D65 10°". */
export const IllObsString = (illuminant: string, observer?: string): string =>
  `${illuminant} ${observerText(observer === 'TEN_DEGREE' ? observer : 'TWO_DEGREE')}`;

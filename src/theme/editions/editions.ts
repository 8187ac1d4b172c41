import type { ThemeId } from '../identity';
import { brenlo } from './brenlo';
import { colorZephor } from './colorZephor';
import { daxmoor } from './daxmoor';
import type { Edition } from './Edition';
import { falcrest } from './falcrest';
import { horvane } from './horvane';
import { kelvor } from './kelvor';
import { kestrin } from './kestrin';
import { mirvo } from './mirvo';
import { norvette } from './norvette';
import { ombrel } from './ombrel';
import { pelmont } from './pelmont';
import { quenby } from './quenby';
import { quillet } from './quillet';
import { quilletColor } from './quilletColor';

/** Only the running edition is ever built. */
export const editions: Readonly<Record<ThemeId, () => Edition>> = {
  quillet,
  quilletColor,
  colorZephor,
  pelmont,
  kestrin,
  kelvor,
  norvette,
  brenlo,
  daxmoor,
  mirvo,
  falcrest,
  ombrel,
  horvane,
  quenby,
};

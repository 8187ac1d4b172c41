/** Colors of an edition's screens, for pictures of them. */
export interface Look {
  ground: string;
  card: string;
  header: string;
  text: string;
  subtle: string;
  accent: string;
  /**
   * Has to stand out from `accent`: colorZephor pairs its light orange with the dark #232323,
   * where the other looks use white.
   */
  onAccent: string;
  /** The main tab bar, from left to right. */
  tabs: Tab[];
}

export type Tab = 'compare' | 'match' | 'saved';
/**
 * One array shared by dark, colorZephor and kelvor, so changing it in place would change all
 * three. Pelmont brings its own order and daxmoor an empty list.
 */
const tabs: Tab[] = ['compare', 'match', 'saved'];

/**
 * `satisfies` checks the entries against `Look` but keeps the exact keys, so `looks.kelvor` is
 * known to exist and a misspelled name fails to compile.
 */
export const looks = {
  dark: {
    ground: '#161616',
    card: '#2e2e2e',
    header: '#232323',
    text: '#ffffff',
    subtle: '#7d7d7d',
    accent: '#3d7db7',
    onAccent: '#ffffff',
    tabs,
  },
  colorZephor: {
    ground: '#161616',
    card: '#2e2e2e',
    header: '#232323',
    text: '#ffffff',
    subtle: '#7d7d7d',
    accent: '#f6a04d',
    onAccent: '#232323',
    tabs,
  },
  pelmont: {
    ground: '#f1f3f5',
    card: '#ffffff',
    header: '#ffffff',
    text: '#2f2f30',
    subtle: '#b5bac0',
    accent: '#5b9aa9',
    onAccent: '#ffffff',
    tabs: ['match', 'compare', 'saved'],
  },
  daxmoor: {
    ground: '#f0f2f4',
    card: '#ffffff',
    header: '#ffffff',
    text: '#33414e',
    subtle: '#b3bac1',
    accent: '#005192',
    onAccent: '#ffffff',
    tabs: [],
  },
  kelvor: {
    ground: '#e8eaeb',
    card: '#ffffff',
    header: '#ffffff',
    text: '#4c4c4c',
    subtle: '#b9bcbe',
    accent: '#4c4c4c',
    onAccent: '#ffffff',
    tabs,
  },
} satisfies Record<string, Look>;

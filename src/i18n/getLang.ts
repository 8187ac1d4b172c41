import { locale } from '@/platform/locale';

/** The language that dates and times are written in: the phone's first, whether or not the app has its texts. */
export const getLang = (): string => locale.preferred()[0]?.split('-', 1)[0].toLowerCase() || 'en';

/*
 * Holds the texts of the notice that the app is being phased out, in seven languages, and picks
 * one by name, language and successor app. A text is either one string for both successors or a
 * pair with one wording for each, and phaseOutText hides that difference from its callers. The
 * table is constant, and the language is asked for at each call, so a text follows whatever
 * getLang returns at that moment.
 */
import { getLang } from '@/i18n/getLang';
import type { settings } from '@/platform/settings';

/**
 * Taken from the keys in the settings, so the two can't drift apart: a further successor there
 * makes each pair in the table fail to compile until it has a wording for it. The import is for
 * types only and loads nothing at run time.
 */
export type SuccessorApp = keyof typeof settings.orvikSuccessors.apps;
/**
 * A plain string serves where the wording doesn't depend on the successor, such as the German
 * title. Where it does, as in the English title, the record must name each app.
 */
type Text = string | Record<SuccessorApp, string>;
/**
 * Each language must supply all five, as the table's type demands; a new name here therefore needs
 * a text in each language before the code compiles.
 */
type Name = 'title' | 'message' | 'remindLater' | 'download' | 'readMore';

/** They aren't among the app's other texts, which lack two of these languages. */
const languages: Readonly<Record<string, Record<Name, Text>>> = {
  en: {
    title: { orvikPlus: 'Important notice', pravel: 'Important information' },
    message: {
      orvikPlus:
        'The Tamsel app is being phased out in favour of Orvik+. From 31 January 2026, the Tamsel app will no longer be available for download on new devices.',
      pravel:
        'The Tamsel app is being phased out in favour of Pravel. From 31 January 2026, the Tamsel app will no longer be available for download on new devices.',
    },
    remindLater: 'Remind me later',
    download: { orvikPlus: 'Download Orvik+', pravel: 'Download Pravel' },
    readMore: 'Read more',
  },
  de: {
    title: 'Wichtige Information',
    message: {
      orvikPlus:
        'Die Tamsel App wird schrittweise zugunsten der Orvik+ App eingestellt. Ab dem 31. Januar 2026 wird die Tamsel App nicht mehr für neue Geräte zum Download verfügbar sein.',
      pravel:
        'Die Tamsel App wird schrittweise zugunsten der Pravel App eingestellt. Ab dem 31. Januar 2026 wird die Tamsel App nicht mehr für neue Geräte zum Download verfügbar sein.',
    },
    remindLater: 'Später erinnern',
    download: 'Jetzt herunterladen',
    readMore: 'Mehr erfahren',
  },
  es: {
    title: 'Información importante',
    message: {
      orvikPlus:
        'La app Tamsel se está eliminando gradualmente en favor de la app Orvik+. A partir del 31 de enero de 2026, la app Tamsel ya no estará disponible para su descarga en nuevos dispositivos.',
      pravel:
        'La app Tamsel se está eliminando gradualmente en favor de la app Pravel. A partir del 31 de enero de 2026, la app Tamsel ya no estará disponible para su descarga en nuevos dispositivos.',
    },
    remindLater: 'Recordar más tarde',
    download: 'Descargar ahora',
    readMore: 'Leer más',
  },
  fr: {
    title: 'Information importante',
    message: {
      orvikPlus:
        'L’application Tamsel est progressivement remplacée par l’application Orvik+. À partir du 31 janvier 2026, l’application Tamsel ne sera plus disponible au téléchargement sur les nouveaux appareils.',
      pravel:
        'L’application Tamsel est progressivement remplacée par l’application Pravel. À partir du 31 janvier 2026, l’application Tamsel ne sera plus disponible au téléchargement sur les nouveaux appareils.',
    },
    remindLater: 'Me rappeler plus tard',
    download: 'Télécharger maintenant',
    readMore: 'En savoir plus',
  },
  it: {
    title: 'Informazioni importanti',
    message: {
      orvikPlus:
        'L’app Tamsel è in fase di dismissione a favore dell’app Orvik+. A partire dal 31 gennaio 2026, l’app Tamsel non sarà più disponibile per il download su nuovi dispositivi.',
      pravel:
        'L’app Tamsel è in fase di dismissione a favore dell’app Pravel. A partire dal 31 gennaio 2026, l’app Tamsel non sarà più disponibile per il download su nuovi dispositivi.',
    },
    remindLater: 'Ricorda più tardi',
    download: 'Scarica ora',
    readMore: 'Scopri di più',
  },
  sv: {
    title: 'Viktig information',
    message: {
      orvikPlus:
        'Tamsel-appen fasas ut till förmån för Orvik+. Från och med 31 januari 2026 kommer Tamsel-appen inte längre att gå att ladda ner för nya enheter.',
      pravel:
        'Tamsel-appen fasas ut till förmån för Pravel. Från och med 31 januari 2026 kommer Tamsel-appen inte längre att gå att ladda ner till nya enheter.',
    },
    remindLater: 'Påminn mig senare',
    download: 'Ladda ner nu',
    readMore: 'Läs mer',
  },
  nb: {
    title: 'Viktig melding',
    message: {
      orvikPlus:
        'Tamsel-appen fases gradvis ut til fordel for Orvik+. Fra og med 31. januar 2026 vil Tamsel-appen ikke lenger være tilgjengelig for nedlasting på nye enheter.',
      pravel:
        'Tamsel-appen fases gradvis ut til fordel for Pravel. Fra og med 31. januar 2026 vil Tamsel-appen ikke lenger være tilgjengelig for nedlasting på nye enheter.',
    },
    remindLater: 'Påminn meg senere',
    download: 'Last ned nå',
    readMore: 'Les mer',
  },
};

/** In the phone's language, else in English. */
export function phaseOutText(name: Name, app: SuccessorApp): string {
  // The fallback works by whole language, not by single text. With 'pt-BR' as the phone's language
  // there is no entry, so all texts come out in English, while 'sv-SE' finds the Swedish ones.
  const text = (languages[getLang()] ?? languages.en)[name];
  // For 'download' and 'pravel', English holds a pair and gives 'Download Pravel', whereas German
  // holds one string and gives 'Jetzt herunterladen' for either app.
  return typeof text === 'string' ? text : text[app];
}

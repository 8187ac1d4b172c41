/*
 * Puts together what an edition may change in the app's views: the pages of its onboarding and the
 * headers of four pages. Small factories turn steps, pictures and titles into components, `views`
 * merges them over the default title headers, and a table holds one recipe for every theme id. On
 * import the recipe of the running theme is called once, and its result stays for the whole run.
 */
import type { ComponentType } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { OnboardingPage } from '@/components/onboarding/OnboardingPage';
import { type OnboardingStep, onboardingSteps } from '@/components/onboarding/onboardingSteps';
import { strings } from '@/i18n/strings';
import { NavTitleWithIcon } from '@/navigation/titles/NavTitle';
import { ThemedNavImageHeader } from '@/navigation/titles/ThemedNavImageHeader';
import { titleHeaders } from '@/navigation/titles/titleHeaders';
import { Brands, Features } from '@/res/Images';
import type { ThemeId } from '@/theme/identity';
import { verticalScale } from '@/theme/scaling';
import type { ThemeViews } from '@/theme/Theme';
import { themeProvider } from '@/theme/themeManager';

type Headers = Omit<ThemeViews, 'GettingStartedSteps'>;

/**
 * The steps are read when the pages are asked for, not on import, so their texts can come from
 * translations loaded meanwhile.
 */
const pages = (steps: () => OnboardingStep[]) => () =>
  // biome-ignore lint/suspicious/noArrayIndexKey: the steps of an edition never change
  steps().map((step, index) => <OnboardingPage key={index} step={step} />);

/**
 * Later spreads win: the default headers fill what the edition leaves out. Daxmoor, for one, gives
 * a match header alone and keeps the defaults for the other three.
 */
const views = (steps: () => OnboardingStep[], headers: Partial<Headers> = {}): ThemeViews => ({
  GettingStartedSteps: pages(steps),
  ...titleHeaders,
  ...headers,
});

const onAllPages = (Header: ComponentType): Headers => ({
  MatchPageHeader: Header,
  DudururPageHeader: Header,
  ComparePageHeader: Header,
  PalettesPageHeader: Header,
});

const pictureHeader = (image: ImageSourcePropType) => () => <ThemedNavImageHeader image={image} />;

/**
 * Takes the title as a function because the header is made on import; the text is then read at
 * each render, when translations are there.
 */
const iconHeader = (readTitle: () => string, source: ImageSourcePropType) => () => (
  <NavTitleWithIcon title={readTitle()} textColor={themeProvider.colors.navigation.content} source={source} />
);

/**
 * The same theme logo beside four titles. As a function it looks up the logo only when this
 * edition is the running one.
 */
function falcrestHeaders(): Headers {
  const logo = themeProvider.images.bannerLogo;
  return {
    MatchPageHeader: iconHeader(() => strings.page_titles.color_match, logo),
    DudururPageHeader: iconHeader(() => strings.page_titles.inspirations, logo),
    ComparePageHeader: iconHeader(() => strings.page_titles.compare, logo),
    PalettesPageHeader: iconHeader(() => strings.page_titles.saved_colors, logo),
  };
}

const TolvaneBanner = () => (
  <View style={styles.banner}>
    <Image source={Brands.pelmont.tolvaneBanner} style={styles.bannerImage} resizeMode="contain" />
  </View>
);

const { withCurves, withoutCurves } = onboardingSteps;

/**
 * The `Record` type makes the compiler demand an entry for each theme id. The entries are
 * functions, so the headers of editions that aren't running are not built.
 */
const viewsByEdition: Readonly<Record<ThemeId, () => ThemeViews>> = {
  quillet: () => views(withCurves),
  quilletColor: () => views(withCurves, onAllPages(pictureHeader(Brands.quillet.logoWhite))),
  kestrin: () => views(withoutCurves, onAllPages(pictureHeader(Features.kestrin.veldmarkRectWhite))),
  colorZephor: () => views(onboardingSteps.colorZephor),
  ombrel: () => views(withoutCurves),
  quenby: () => views(withoutCurves, onAllPages(pictureHeader(Brands.quenby.banner))),
  // Two headers of its own; comparison and palettes keep the default ones.
  pelmont: () =>
    views(onboardingSteps.pelmont, {
      MatchPageHeader: TolvaneBanner,
      DudururPageHeader: iconHeader(() => strings.page_titles.inspirations, Brands.pelmont.tolvaneBanner),
    }),
  kelvor: () => views(onboardingSteps.kelvor, onAllPages(pictureHeader(Brands.kelvor.logo))),
  norvette: () => views(withoutCurves),
  brenlo: () => views(withoutCurves),
  daxmoor: () => views(onboardingSteps.daxmoor, { MatchPageHeader: pictureHeader(Brands.daxmoor.logo) }),
  mirvo: () => views(withoutCurves),
  falcrest: () => views(withoutCurves, falcrestHeaders()),
  horvane: () => views(withoutCurves),
};

/**
 * The banner's width is its height times a fixed ratio, so both scale together: a height of 24
 * gives a width of about 103.6.
 */
const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  bannerImage: { height: verticalScale(24), width: verticalScale(24) * 4.3178294574 },
});

/** The running edition's page headers and getting-started pages, for `provideThemeEnvironment`. */
export const editionViews = viewsByEdition[themeProvider.name]();

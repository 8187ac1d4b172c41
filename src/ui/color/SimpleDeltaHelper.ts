/*
 * Works out from one color difference what a screen shows of it. The getters keep nothing and ask
 * deltaBand anew; its star count then serves as the index into the words. Title and description
 * first ask the edition's options and fall back to the common texts.
 */
import { deltaBand } from '@/color/delta/deltaBand';
import { ColorDelta } from '@/color-science/ColorDelta';
import { strings } from '@/i18n/strings';
import { themeProvider } from '@/theme/themeManager';

/** Puts one color difference into a color, stars and words. */
export class SimpleDeltaHelper {
  constructor(readonly deltaE: number) {}

  get legendColor(): string {
    return deltaBand(this.deltaE).color;
  }

  get starRating() {
    return deltaBand(this.deltaE).stars;
  }

  get titleText(): string {
    const { poor_match, fair_match, good_match, excellent_match } = strings.pelmont;
    // Indexed by stars from 0 to 5, worst first: a difference of 2.25 has two stars and gives
    // fair_match.
    const titles = [poor_match, poor_match, fair_match, fair_match, good_match, excellent_match];
    return themeProvider.options.comparePage?.colorDiffTexts?.(this.deltaE) ?? titles[this.starRating];
  }

  get inspectDescriptiveTextPelmontOnly(): string {
    const {
      obvious_color_difference: obvious,
      noticeable_color_difference: noticeable,
      slight_color_difference: slight,
      minimal_color_difference: minimal,
    } = strings.pelmont;
    // Same order by stars, but without asking the edition for words of its own.
    return [obvious, obvious, noticeable, noticeable, slight, minimal][this.starRating];
  }

  get descriptiveText(): string {
    return (
      themeProvider.options.matchResults?.colorDiffTexts?.(this.deltaE) ??
      strings.inspection[`star_${this.starRating}`]
    );
  }

  approximateDeltaText(formula: string): string {
    return `${deltaBand(this.deltaE).range} ${ColorDelta.symbol(formula)}`;
  }
}

/**
 * Holds the content of the disclaimers page as data, in the order in which it is shown: sections
 * with a header over a list of paragraphs. The page joins the paragraphs of a section with single
 * line breaks, so those on color references follow each other without a gap, while those on
 * ordering are set apart by the empty strings between them.
 */
interface DisclaimerSection {
  /**
   * Doubles as the React key of its section, so no two may be alike.
   */
  header: string;
  /** An empty paragraph is a blank line. */
  text: string[];
}

/** Neutral wording in the form of the partner's legal texts, which are to take its place. */
export const DisclaimerTexts: DisclaimerSection[] = [
  {
    header: 'Color Consistency',
    text: [
      'Small differences in color can occur between production batches. Use panels of a single batch for each face of a building.',
    ],
  },
  {
    header: 'Color-Matched Accessories',
    text: [
      'Accessories are made of other materials than the panels and may differ from them in color and gloss. Compare them with the delivered panels before you install them.',
    ],
  },
  {
    header: 'Color References',
    text: [
      'RAL Classic references name the nearest standard color. They do not promise an exact match.',
      'RAL Design references name the nearest color of that system and serve as guidance only.',
      'British Standard references name the nearest color of that standard and serve as guidance only.',
    ],
  },
  {
    header: 'Ordering',
    text: [
      'Minimum order quantities apply to some colors and finishes.',
      '',
      'Order all elements of a project at the same time, so that they can be made together.',
      '',
      'Some colors have to be discussed with us before you order them.',
      '',
      'Colors on a screen and in print are only an impression. Ask for a sample before you decide.',
      '',
      'All orders are subject to our conditions of sale.',
    ],
  },
];

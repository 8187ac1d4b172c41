/*
 * Lays out the tables of one helper as pages of a pager. Most are worked out during the render;
 * CMYK has a card of its own because its values arrive later. The cards that need curves come last
 * and are left out without them, and the Orvik card takes both the theme's option and the user's
 * access.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { strings } from '@/i18n/strings';
import { themeProvider } from '@/theme/themeManager';
import { Pager } from '@/ui/Pager';
import type { DeltaAttrHelper } from '../DeltaAttrHelper';
import { CmykCard } from './CmykCard';
import { DataCard } from './DataCard';

interface ComparedValuesProps {
  deltaAttrHelper: DeltaAttrHelper;
  /** Both colors have a curve. */
  hasCurves: boolean;
}

/**
 * No "cmyk" here: `asTableData` would give it dashes.
 */
const notations = ['lab', 'lch', 'rgb', 'hsb'];
/**
 * Each status makes a card and also serves as its key and title.
 */
const densities = ['A', 'T', 'E', 'M'] as const;

/** Both colors and their difference in every notation, card by card. */
export const ComparedValues = ({ deltaAttrHelper: helper, hasCurves }: ComparedValuesProps) => (
  <Pager>
    {notations.map((notation) => (
      <DataCard key={notation} table={helper.asTableData(notation)} />
    ))}
    <CmykCard deltaAttrHelper={helper} />
    <DataCard title="Gloss" table={helper.glossTableData()} hasHeadings={false} />
    {themeProvider.options.comparePage?.enableOrvikNotation && CurrentUser.hasOrvikNotationAccess() && (
      <DataCard title="Orvik Notation" table={helper.orvikNotationTableData()} />
    )}
    {hasCurves && [
      ...densities.map((status) => (
        <DataCard
          key={status}
          title={`Ink Density (${status})`}
          table={helper.densityDeltaTableData(status)}
        />
      )),
      <DataCard
        key="strength"
        title={strings.color_sensor.color_strength}
        table={helper.colorStrengthTableData()}
        hasHeadings={false}
      />,
      <DataCard key="metamerism" title="Metamerism" table={helper.metamerismTableData()} />,
    ]}
  </Pager>
);

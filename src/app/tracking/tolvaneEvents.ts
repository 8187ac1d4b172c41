/*
 * Reports what is done with the result of a formulation scan: an exact match viewed or shared, a
 * signature upgraded, custom job data saved. The methods shape their input into properties and
 * pass them through trackTolvaneEvent to trackEvent, which sends them without making the caller
 * wait. Optional texts go through filled, while numbers travel apart from it, because filled would
 * also drop a 0.
 */
import type { Properties } from './analyticsEvent';
import { EventType, type ExactMatchViewContext, TolvaneEventType } from './eventTypes';
import { trackEvent } from './trackEvent';

/**
 * Spread order decides who wins: a property cannot replace tolvaneEventType, but an entry of
 * numbers could.
 */
const trackTolvaneEvent = (
  tolvaneEventType: TolvaneEventType,
  properties: Properties = {},
  numbers: Properties = {},
): void => trackEvent(EventType.TolvaneEvent, () => ({ ...properties, tolvaneEventType, ...numbers }));

/** Empty texts are left out. */
const filled = (texts: Properties): Properties =>
  Object.fromEntries(Object.entries(texts).filter(([, text]) => text));

/** The job fields of a formulation scan. Only whether and how much was written is told. */
const customFields = ['colorName', 'clientName', 'projectName', 'substrate', 'jobName', 'notes'] as const;
type CustomField = (typeof customFields)[number];
type CustomData = { scanId?: string } & { [Field in CustomField]?: string } & {
  [Field in CustomField as `has${Capitalize<Field>}`]?: boolean;
};

/**
 * Gives "hasColorName" for "colorName". The cast is needed because slicing and joining yield a
 * plain string type.
 */
const flagOf = <Field extends CustomField>(field: Field) =>
  `has${field[0].toUpperCase()}${field.slice(1)}` as `has${Capitalize<Field>}`;

interface ExactMatchView {
  context: ExactMatchViewContext;
  topSearchResultProductName?: string;
  topSearchResultProductCode?: string;
  topSearchResultDeltaE?: number;
  encodedQR?: string;
  scanId?: string;
}

/** Formulas that a Tolvane machine mixes after a scan. */
export const tolvaneEvents = {
  trackTolvaneEvent,
  // A topSearchResultDeltaE of 0 is a real result, so it goes in as a number and not among the
  // texts that filled checks.
  trackExactMatchViewed: ({ context, topSearchResultDeltaE, ...texts }: ExactMatchView) =>
    trackTolvaneEvent(
      TolvaneEventType.ExactMatchViewed,
      { context, ...filled({ ...texts }) },
      { topSearchResultDeltaE },
    ),
  trackTolvaneSignatureUpgraded: (versions: {
    encodedQR?: string;
    fromVersion?: string;
    toVersion?: string;
  }) => trackTolvaneEvent(TolvaneEventType.SignatureUpgraded, filled({ ...versions })),
  trackExactMatchShared: ({ platform, scanId }: { platform: string; scanId?: string }) =>
    trackTolvaneEvent(TolvaneEventType.ExactMatchShared, { platform, ...filled({ scanId }) }),

  // Flags are sent as texts, so a false arrives as "false", while a flag that was not given stays
  // undefined. The count takes in true flags only and does not look at the lengths.
  trackTolvaneCustomDataSaved(data: CustomData): void {
    const flags = customFields.map((field) => [flagOf(field), data[flagOf(field)]] as const);
    // Notes of "abc" give notesLength 3, an empty text gives 0 and a missing one undefined.
    const lengths = customFields.map((field) => [`${field}Length`, data[field]?.length]);
    trackTolvaneEvent(
      TolvaneEventType.CustomDataSaved,
      {
        ...filled({ scanId: data.scanId }),
        ...Object.fromEntries(flags.map(([name, flag]) => [name, flag === undefined ? flag : String(flag)])),
      },
      {
        fieldsWithDataCount: flags.filter(([, flag]) => flag).length,
        ...Object.fromEntries(lengths),
      },
    );
  },
};

/*
 * Turns account happenings into one event type, told apart by accountEventType. Most go through
 * trackAccountEvent; a changed subscription calls trackEvent itself, so that its summary is built
 * inside the callback.
 */
import type { ProductSubscription } from '../state/ProductSubscription';
import type { Properties } from './analyticsEvent';
import { AccountEventType, EventType } from './eventTypes';
import { subscriptionSummary } from './summaries/accountSummaries';
import { trackEvent } from './trackEvent';

/**
 * The type is spread last, so a property of the same name can't replace it.
 */
const trackAccountEvent = (accountEventType: AccountEventType, properties: Properties = {}): void =>
  trackEvent(EventType.AccountEvent, () => ({ ...properties, accountEventType }));

export const accountEvents = {
  trackAccountEvent,
  newAcct: () => trackAccountEvent(AccountEventType.AccountCreated),
  newAnonAccount: () => trackAccountEvent(AccountEventType.AnonymousAccountCreated),
  anonAccountTransitioned: () => trackAccountEvent(AccountEventType.AnonymousAccountTransitioned),
  // The time is taken at the call, not when the properties callback runs, and is written in UTC.
  termsAccepted: (termsVersion: string) =>
    trackAccountEvent(AccountEventType.TermsAccepted, { termsVersion, acceptedAt: new Date().toISOString() }),
  // Only the id is sent, as text.
  newSubAdded: ({ id }: ProductSubscription) =>
    trackAccountEvent(AccountEventType.SubscriptionAdded, { subscriptionID: String(id) }),
  /** Another product package is the active one. */
  subscriptionChanged: (subscription: ProductSubscription) =>
    trackEvent(EventType.AccountEvent, () => ({
      ...subscriptionSummary(subscription),
      accountEventType: AccountEventType.SubscriptionUpdated,
    })),
};

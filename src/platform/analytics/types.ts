export type Properties = Record<string, unknown>;

export interface AnalyticsEvent {
  event: string;
  distinct_id: string;
  properties: Properties;
  /** ISO 8601. */
  timestamp: string;
}

export interface AnalyticsOptions {
  key: string;
  endpoint: string;
  /** Sees every event before it is sent, also those that the client captures by itself; may drop it. */
  onEvent?: (event: AnalyticsEvent) => AnalyticsEvent | null;
}

/** Nothing here fails outwards, and only `flush` can be waited for. */
export interface AnalyticsClient {
  identify(id: string, properties?: Properties): void;
  /** What follows belongs to a new, unnamed person. */
  reset(): void;
  capture(name: string, properties?: Properties): void;
  screen(name: string, properties?: Properties): void;
  captureException(error: unknown, properties?: Properties): void;
  flush(): Promise<void>;
}

import { appState } from '@/platform/appState';
import { fetch } from '@/platform/fetch';
import { host } from '@/platform/host';
import { settings } from '@/platform/settings';

/** Severity numbers of the OpenTelemetry log model. */
const severities = { info: 9, warn: 13, error: 17 };

const batchSize = 20;
const longestWaitMs = 30_000;

let waiting: object[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

const toAttributes = (values: Record<string, string | undefined>) =>
  Object.entries(values).map(([key, stringValue]) => ({ key, value: { stringValue } }));

/** The app's only log; it goes out in batches and never disturbs the caller. */
export function remoteLog(
  level: keyof typeof severities,
  message: string,
  attributes: Record<string, string | undefined> = {},
): void {
  waiting.push({
    timeUnixNano: `${Date.now()}000000`,
    severityNumber: severities[level],
    severityText: level.toUpperCase(),
    body: { stringValue: message },
    attributes: toAttributes(attributes),
  });
  timer ??= setTimeout(flushLogs, longestWaitMs);
  if (waiting.length >= batchSize) flushLogs();
}

/** Sends what waits. Records that do not arrive are lost: trying again would only add load. */
export function flushLogs(): void {
  clearTimeout(timer);
  timer = undefined;
  if (waiting.length === 0) return;
  const logRecords = waiting;
  waiting = [];
  const resource = {
    attributes: toAttributes({
      'service.name': 'rn-color',
      'service.version': host.appVersion,
      'os.type': host.os,
      'os.version': host.osVersion,
    }),
  };
  const scopeLogs = [{ scope: { name: 'rn-color-logger' }, logRecords }];
  fetch(`${settings.analytics.endpoint}/i/v1/logs`, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/json',
      Authorization: `Bearer ${settings.analytics.key}`,
    },
    body: JSON.stringify({ resourceLogs: [{ resource, scopeLogs }] }),
    // The last batch leaves while the app goes away.
    keepalive: appState.current() !== 'active',
  }).catch(() => undefined);
}

import type { Breadcrumb, ErrorEvent } from '@sentry/react-native';
import { quietly } from '@/core/base/async';
import { readRecord } from '@/core/base/readers';

/** The engine's own errors: their words come from the code alone. */
const ENGINE_ERRORS = ['TypeError', 'RangeError', 'ReferenceError'];

/** Other words can be the server's, about people and their shops: of those errors only name, status and code go out. */
export function redact(
  report: ErrorEvent,
  { originalException }: { originalException?: unknown },
): ErrorEvent {
  const { durum, kod, code } = readRecord(originalException);
  for (const error of report.exception?.values ?? [])
    if (!ENGINE_ERRORS.includes(error.type ?? ''))
      error.value = [durum, kod ?? code].filter((piece) => (piece ?? null) !== null).join(' ');
  // The trail's addresses can hold codes, like a gold day's. An iPhone collects requests of its own, past `beforeBreadcrumb`.
  for (const crumb of report.breadcrumbs ?? []) delete crumb.data;
  return report;
}

/** The phone's own half of the reporter gets the trail as it leaves here. Its addresses can hold a gold day's code. */
export const withoutData = ({ data, ...crumb }: Breadcrumb): Breadcrumb | null =>
  crumb.category === 'console' ? null : crumb;

/**
 * Sends crashes to the given address: nothing about the user, nothing that was logged. Any sample rate, even 0, would
 * switch the performance tracing on.
 */
export function startCrashReports(dsn: string): void {
  // Asked here by its own name, so that the bundler leaves the reporter out of a build that names no address.
  if (process.env.EXPO_PUBLIC_HATA_RAPOR_ADRESI)
    quietly(
      import('@sentry/react-native').then((sentry) =>
        sentry.init({
          dsn,
          sendDefaultPii: false,
          beforeSend: redact,
          beforeBreadcrumb: withoutData,
        }),
      ),
    );
}

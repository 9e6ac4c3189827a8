import type { Breadcrumb, ErrorEvent } from '@sentry/react-native';
import { quietly } from '@/core/base/async';
import { readRecord } from '@/core/base/readers';

/** The engine's own errors: their words come from the code alone. */
const MOTOR_HATALARI = ['TypeError', 'RangeError', 'ReferenceError'];

/** Other words can be the server's, about people and their shops: of those errors only name, status and code go out. */
export function sadelestir(
  rapor: ErrorEvent,
  { originalException }: { originalException?: unknown },
): ErrorEvent {
  const { durum, kod, code } = readRecord(originalException);
  for (const hata of rapor.exception?.values ?? [])
    if (!MOTOR_HATALARI.includes(hata.type ?? ''))
      hata.value = [durum, kod ?? code].filter((parca) => (parca ?? null) !== null).join(' ');
  return rapor;
}

/** Sends crashes to the given address: nothing about the user, no performance tracing, nothing that was logged. */
export function startCrashReports(dsn: string): void {
  quietly(
    import('@sentry/react-native').then((sentry) =>
      sentry.init({
        dsn,
        sendDefaultPii: false,
        tracesSampleRate: 0,
        beforeSend: sadelestir,
        beforeBreadcrumb: (iz: Breadcrumb) => (iz.category === 'console' ? null : iz),
      }),
    ),
  );
}

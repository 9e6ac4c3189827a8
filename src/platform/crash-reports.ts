import { sessizce } from '@/core/async';

/** Sends crashes to the given address: nothing about the user, no performance tracing. */
export function startCrashReports(dsn: string): void {
  sessizce(
    import('@sentry/react-native').then((sentry) =>
      sentry.init({ dsn, sendDefaultPii: false, tracesSampleRate: 0 }),
    ),
  );
}

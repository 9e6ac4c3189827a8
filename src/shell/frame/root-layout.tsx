import { HATA_RAPOR_ADRESI } from '@/core/settings';
import { installAlerts } from '@/platform/alert';
import { startCrashReports } from '@/platform/lifecycle/crash-reports';
import { RootStack } from './root-stack';

installAlerts();
if (HATA_RAPOR_ADRESI) startCrashReports(HATA_RAPOR_ADRESI);

export const unstable_settings = { anchor: '(tabs)' };

export { RootStack as RootLayout };

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { getAdminJewelers } from '@/core/api/admin/accounts';
import { getInquiries } from '@/core/api/admin/messages';
import { fiyatKaynakKaydi, getDovizFark } from '@/core/api/admin/prices';
import { adminHikayeler } from '@/core/api/admin/stories';
import { ucYokMu } from '@/core/api/client';
import { parseJson } from '@/core/base/readers';
import { ADMIN_OZET_OLAY, ISTATISTIK_KEY, ISTATISTIK_OLAY } from '@/panel/kit/changes/summary-events';
import { hataMesaji } from '@/panel/kit/errors';
import { storage } from '@/platform/storage';
import { useApp } from '@/shell/state/use-app';
import { useInSight } from '@/ui/use-in-sight';
import {
  type AdminOzet,
  BOS_OZET,
  dovizFarkAlanlari,
  gelenAlanlari,
  hikayeAlanlari,
  kaynakAlanlari,
  olcumAlanlari,
  uyeAlanlari,
} from './summary';

const SOURCES = {
  stored: async () => olcumAlanlari(parseJson(await storage.get(ISTATISTIK_KEY))),
  members: async (token: string) => uyeAlanlari(await getAdminJewelers(token)),
  stories: async (token: string) => hikayeAlanlari(await adminHikayeler(token)),
  prices: async (token: string) => kaynakAlanlari(await fiyatKaynakKaydi(token)),
  rates: async (token: string) => dovizFarkAlanlari(await getDovizFark(token)),
  inbox: async (token: string) => gelenAlanlari(await getInquiries(token)),
};

type Source = keyof typeof SOURCES;

const CALLS: Source[] = ['members', 'stories', 'prices', 'rates', 'inbox'];

/** The admin's summary: loaded when the screen comes to the front, and whenever a card says that it has changed. */
export function useAdminOzet(): AdminOzet {
  const { adminToken, adminInfo } = useApp();
  const superAdmin = adminInfo?.role === 'superadmin';
  const calls = CALLS.filter((call) => superAdmin || call !== 'rates');
  const [ozet, setOzet] = useState(BOS_OZET);
  /** How each source last ended: null when it answered, else the failure's text. */
  const [errors, setErrors] = useState<Partial<Record<Source, string | null>>>({});
  const runs = useRef({ started: 0, shown: new Map<Source, number>() });

  const read = useEffectEvent(async (source: Source) => {
    if (!adminToken) return;
    runs.current.started += 1;
    const run = runs.current.started;
    const { fields, error } = await SOURCES[source](adminToken).then(
      (answer) => ({ fields: answer, error: null }),
      (cause) => ({ fields: {}, error: ucYokMu(cause) ? null : hataMesaji(cause) }),
    );
    // Loads overlap; a slow older answer must not undo a newer one.
    if (run < (runs.current.shown.get(source) ?? 0)) return;
    runs.current.shown.set(source, run);
    setOzet((current) => ({ ...current, ...fields }));
    setErrors((current) => ({ ...current, [source]: error }));
  });

  const load = () => {
    read('stored');
    for (const call of calls) read(call);
  };
  const loadNow = useEffectEvent(load);

  // A panel left open on the phone would go on showing the day on which it was opened.
  useInSight(load, false);
  useEffect(() => loadNow(), [adminToken, superAdmin]);

  useEffect(() => {
    const listeners = [
      DeviceEventEmitter.addListener(ADMIN_OZET_OLAY, () => loadNow()),
      DeviceEventEmitter.addListener(ISTATISTIK_OLAY, () => read('stored')),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);

  const outcomes = calls.map((call) => errors[call]);
  if (outcomes.every((outcome) => outcome === null)) return ozet;
  const failures = [...new Set(outcomes.filter(Boolean))];
  return { ...ozet, eksik: { bekliyor: outcomes.includes(undefined), hata: failures.join('\n') || null } };
}

import { useEffect, useRef, useState } from 'react';
import { quietly } from '@/core/base/async';
import { bildirimAyarDegistir } from '@/shell/notifications/push';
import { haftalikRaporAcik, haftalikRaporAyarla } from '@/shell/notifications/reminders';
import { type BildirimAyari, type BildirimAyarlari, bildirimAyarOku } from '@/shell/notifications/settings';

export type Choices = ReturnType<typeof useChoices>;

/** The notification switches. Each shows at once what the user chose, and stays so when storing it fails. */
export function useChoices() {
  const [ayarlar, setAyarlar] = useState<BildirimAyarlari | null>(null);
  // Follows the focus, not the switch: a row must not vanish under the finger that turned it off.
  const [priceRow, setPriceRow] = useState(false);
  const [weekly, setWeekly] = useState(true);
  const changes = useRef(0);

  useEffect(() => quietly(haftalikRaporAcik().then(setWeekly)), []);

  async function read() {
    const stored = await bildirimAyarOku();
    setAyarlar(stored);
    setPriceRow(stored.fiyat);
  }

  function change(alan: BildirimAyari, on: boolean) {
    setAyarlar((shown) => shown && { ...shown, [alan]: on });
    changes.current += 1;
    const mine = changes.current;
    // An earlier change's record would flick a later switch back.
    quietly(bildirimAyarDegistir(alan, on).then((stored) => mine === changes.current && setAyarlar(stored)));
  }

  function changeWeekly(on: boolean) {
    setWeekly(on);
    quietly(haftalikRaporAyarla(on));
  }

  return { ayarlar, priceRow, weekly, read, change, changeWeekly };
}

import { useState } from 'react';
import { geciciKapaliKaydet, getShop } from '@/core/api/jeweler';
import { esit } from '@/core/base/equal';
import { type GeciciKapaliKaydi, geciciCoz } from '@/core/hours/closure';
import { trGun } from '@/core/text/days';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { MINUTE_MS, useDakika } from '@/ui/use-now';
import { arayaGirdi, bugunden } from './closure-rules';
import type { WriteShop } from './use-shop';

/** The closure that stands, the one that is being chosen, and the way from one to the other. */
export function useClosure(deger: GeciciKapaliKaydi | null, write: WriteShop) {
  const now = useDakika() * MINUTE_MS;
  const [form, setForm] = useState<GeciciKapaliKaydi | null>(null);
  const { mesgul, calistir } = useIslemKilidi();
  const kapanis = geciciCoz(deger, now);
  const secilen = form && bugunden(form, now);

  /** Not over a closure that this screen has never shown: a colleague may have set it on another phone. */
  const send = (kayit: GeciciKapaliKaydi | null) => async (token: string) => {
    const stands = geciciCoz((await getShop(token)).jeweler.geciciKapali, now);
    if (!esit(stands, kapanis) && !esit(stands, kayit)) throw new Error(arayaGirdi(stands, now));
    return { geciciKapali: await geciciKapaliKaydet(token, kayit) };
  };
  async function store(kayit: GeciciKapaliKaydi | null): Promise<void> {
    await write({ geciciKapali: kayit }, send(kayit));
    setForm(null);
  }

  /** Gives what the jeweler is told. */
  async function storeForm(): Promise<string> {
    if (!secilen) return '';
    await store({ ...secilen, not: secilen.not.trim() });
    return secilen.bas === trGun(now)
      ? 'Rehberde ve mağaza sayfanda şu an "Kapalı" görünüyorsun. Kapanış bitince haftalık saatlerine kendiliğinden dönersin.'
      : 'O günlerde rehberde ve mağaza sayfanda "Kapalı" görüneceksin; mağaza sayfan kapanışı şimdiden gösterir.';
  }

  return {
    now,
    kapanis,
    form: secilen,
    setForm,
    /** Days were chosen that customers don't see yet. */
    unsaved: form !== null && !esit(form, kapanis),
    mesgul,
    calistir,
    store,
    storeForm,
  };
}

export type Closure = ReturnType<typeof useClosure>;

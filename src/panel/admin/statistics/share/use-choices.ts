import { useEffect, useRef, useState } from 'react';
import { quietly } from '@/core/base/async';
import { storage } from '@/platform/storage';
import { STORY_SABLONLARI, storySablonuBul } from '../images/templates';

const TEMPLATE_KEY = 'tavu_ist_paylas_sablon';

/** The post image, which is no story template. */
export const GONDERI = 'gonderi';

/** What the share window is set to. The template is remembered on the phone, the rest as long as the card stands. */
export function useShareChoices() {
  const [sablon, setSablon] = useState<string>(STORY_SABLONLARI[0].id);
  const [kip, setKip] = useState<'toplam' | 'aktif'>('toplam');
  const [yuvarla, setYuvarla] = useState(true);
  const chosen = useRef(false);

  useEffect(() => {
    quietly(
      storage.get(TEMPLATE_KEY).then((id) => {
        if (id && !chosen.current && (id === GONDERI || storySablonuBul(id))) setSablon(id);
      }),
    );
  }, []);

  const choose = (id: string) => {
    chosen.current = true;
    setSablon(id);
    quietly(storage.set(TEMPLATE_KEY, id));
  };
  return { sablon, choose, kip, setKip, yuvarla, setYuvarla };
}

export type ShareChoices = ReturnType<typeof useShareChoices>;

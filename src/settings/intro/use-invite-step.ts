import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { quietly, sleep, TIMED_OUT, withTimeLimit } from '@/core/base/async';
import { kodGirdisi, kodTemizle, PANODA_KOD_YOK } from '@/core/invites/codes';
import { type DavetDeposu, davetKapaliMi } from '@/core/invites/state';
import { davetKoduKullan, gecReddiSoyle, useDavet } from '@/shell/invites/invites';
import { panodanDavetKodu } from '@/shell/invites/sharing';

const LONGEST_WAIT_MS = 6000;
/** Long enough to see the check mark. */
const CHECK_MARK_MS = 600;

const asksForCode = ({ erisim, durum }: DavetDeposu) =>
  !['yok', 'kapali'].includes(erisim) &&
  !davetKapaliMi(durum) &&
  (!durum || (durum.kodGirilebilir && !durum.davetEdildi));

const refusalText = (mesaj = '') =>
  `${mesaj.replace(/[.!]\s*$/, '')}. Düzelt ya da Başla'ya basıp geç; kodu sonra Ayarlar › Arkadaşını davet et'ten de girebilirsin.`;

/** The code of whoever recommended the app, asked for on the intro's last page. Nobody has to have one. */
export function useDavetAdimi(leave: () => void) {
  const invites = useDavet();
  const [kod, setKod] = useState('');
  const [hata, setHata] = useState<string | null>(null);
  const [not, setNot] = useState<string | null>(null);
  const [gonderim, setGonderim] = useState<'bos' | 'gonderiliyor' | 'tamam'>('bos');
  const refused = useRef<string | null>(null);
  const visible = gonderim !== 'bos' || asksForCode(invites);

  const type = (text: string) => {
    setKod(kodGirdisi(text));
    setHata(null);
    setNot(null);
  };

  const paste = async () => {
    const found = await panodanDavetKodu();
    if (found) type(found);
    else setNot(PANODA_KOD_YOK);
  };

  const start = async () => {
    if (gonderim !== 'bos') return;
    const clean = kodTemizle(kod);
    // Pressed again after a refusal, the button goes on without the code.
    if (!visible || !clean || clean === refused.current) return leave();
    Keyboard.dismiss();
    setHata(null);
    setGonderim('gonderiliyor');
    const redeemed = davetKoduKullan(clean);
    const answer = await withTimeLimit(redeemed, LONGEST_WAIT_MS);
    if (answer === TIMED_OUT) {
      quietly(redeemed.then(gecReddiSoyle));
      return leave();
    }
    if (answer.tamam || answer.sonraDenenecek) {
      setGonderim('tamam');
      if (answer.tamam) await sleep(CHECK_MARK_MS);
      return leave();
    }
    setGonderim('bos');
    if (answer.kapali) return leave();
    refused.current = clean;
    setHata(refusalText(answer.mesaj));
  };

  return { visible, kod, type, paste, hata, not, gonderim, start };
}

export type DavetAdimi = ReturnType<typeof useDavetAdimi>;

import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { sleep, TIMED_OUT, withTimeLimit } from '@/core/base/async';
import { kodTemizle, PANODA_KOD_YOK } from '@/core/invites/codes';
import { type DavetDeposu, davetKapaliMi } from '@/core/invites/state';
import { davetKoduKullan, useDavet } from '@/shell/invites/invites';
import { panodanDavetKodu } from '@/shell/invites/sharing';

const EN_COK_BEKLEME_MS = 6000;
/** Long enough to see the check mark. */
const BASARI_MS = 600;

const kodSorulur = ({ erisim, durum }: DavetDeposu) =>
  erisim !== 'yok' && !davetKapaliMi(durum) && (!durum || (durum.kodGirilebilir && !durum.davetEdildi));

const hataMetni = (mesaj = '') =>
  `${mesaj.replace(/[.!]\s*$/, '')}. Düzelt ya da Başla'ya basıp geç; kodu sonra Ayarlar › Arkadaşını davet et'ten de girebilirsin.`;

/** The code of whoever recommended the app, asked for on the intro's last page. Nobody has to have one. */
export function useDavetAdimi(ayril: () => void) {
  const depo = useDavet();
  const [kod, setKod] = useState('');
  const [hata, setHata] = useState<string | null>(null);
  const [not, setNot] = useState<string | null>(null);
  const [gonderim, setGonderim] = useState<'bos' | 'gonderiliyor' | 'tamam'>('bos');
  const reddedilen = useRef<string | null>(null);
  const gorunur = gonderim !== 'bos' || kodSorulur(depo);

  const yaz = (metin: string) => {
    setKod(metin.toUpperCase());
    setHata(null);
    setNot(null);
  };

  const yapistir = async () => {
    const bulunan = await panodanDavetKodu();
    if (bulunan) yaz(bulunan);
    else setNot(PANODA_KOD_YOK);
  };

  const basla = async () => {
    if (gonderim !== 'bos') return;
    const temiz = kodTemizle(kod);
    // Pressed again after a refusal, the button goes on without the code.
    if (!gorunur || !temiz || temiz === reddedilen.current) return ayril();
    Keyboard.dismiss();
    setHata(null);
    setGonderim('gonderiliyor');
    const yanit = await withTimeLimit(davetKoduKullan(temiz), EN_COK_BEKLEME_MS);
    if (yanit === TIMED_OUT || yanit.tamam || yanit.sonraDenenecek) {
      setGonderim('tamam');
      if (yanit !== TIMED_OUT && yanit.tamam) await sleep(BASARI_MS);
      return ayril();
    }
    setGonderim('bos');
    if (yanit.kapali) return ayril();
    reddedilen.current = temiz;
    setHata(hataMetni(yanit.mesaj));
  };

  return { gorunur, kod, yaz, yapistir, hata, not, gonderim, basla };
}

export type DavetAdimi = ReturnType<typeof useDavetAdimi>;

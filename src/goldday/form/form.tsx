import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { tarihYaz } from '@/core/goldday/dates';
import type { AltinGunuGrubu, AltinGunuUyesi } from '@/core/goldday/group';
import { yeniTurMu } from '@/core/goldday/turns';
import { showAlert } from '@/platform/alert';
import { PUSH_DESTEKLI } from '@/shell/notifications/permission';
import { Button } from '@/ui/controls/button';
import { useUnfinished } from '@/ui/use-unfinished';
import {
  degistiMi,
  eksikNe,
  grupKaydi,
  ilkTaslak,
  type Kura,
  kuraBul,
  type SectionProps,
  siraKaydi,
} from './draft';
import { KuraSonucu } from './draw-sheet';
import { Members } from './members';
import { OrderMethod, Reminders, Sharing } from './options';
import { Terms } from './terms';

interface Props {
  /** None for a new group. */
  mevcut?: AltinGunuGrubu;
  /** `yeniTur`: the last cycle's marks go. */
  kaydet: (grup: AltinGunuGrubu, ortak: boolean, yeniTur?: boolean) => void;
  sil?: () => void;
  /** Hears whether it holds something that leaving it would lose. */
  setYarim?: (yarim: boolean) => void;
}

/** Sets up or edits a group. It stores nothing: the screen gets the finished record. */
export function AltinGunuFormu({ mevcut, kaydet, sil, setYarim }: Props) {
  const [first] = useState(() => ilkTaslak(mevcut));
  const [taslak, setTaslak] = useState(first);
  const change: SectionProps['change'] = (next) =>
    setTaslak((before) => ({ ...before, ...(typeof next === 'function' ? next(before) : next) }));
  const [kura, setKura] = useState<Kura | null>(null);
  const [sonuc, setSonuc] = useState<AltinGunuUyesi[] | null>(null);
  const [mounted] = useState(() => new Date());

  const yarim = degistiMi(first, taslak);
  useUnfinished(yarim);
  useEffect(() => {
    setYarim?.(yarim);
    return () => setYarim?.(false);
  }, [yarim]);

  const draws = !mevcut && taslak.yontem === 'kura';

  function isComplete() {
    const missing = eksikNe(taslak);
    if (missing) showAlert('Eksik', missing);
    return !missing;
  }

  const save = (yeniTur: boolean) =>
    kaydet(grupKaydi(taslak, siraKaydi(taslak.uyeler, mevcut), mevcut), taslak.ortak, yeniTur);

  function submit() {
    if (!isComplete()) return;
    Keyboard.dismiss();
    if (draws) {
      const drawn = kuraBul(kura, taslak.uyeler);
      setKura(drawn);
      setSonuc(drawn.sira.flatMap((id) => taslak.uyeler.filter((uye) => uye.id === id)));
    } else if (mevcut && yeniTurMu(mevcut, tarihYaz(taslak.ilkGun))) {
      showAlert(
        'Yeni tur mu başlıyor?',
        'İlk günü önceki turun bitişinden sonraya aldın. Önceki turun "getirdi" işaretleri silinsin mi?',
        [
          { text: 'Vazgeç', style: 'cancel' },
          { text: 'İşaretleri koru', onPress: () => save(false) },
          { text: 'Sil, yeni tur', style: 'destructive', onPress: () => save(true) },
        ],
      );
    } else save(false);
  }

  function onayla() {
    if (!sonuc || !kura || !isComplete()) return;
    setSonuc(null);
    kaydet(
      grupKaydi({ ...taslak, uyeler: sonuc }, { tur: 'kura', zaman: kura.zaman.toISOString() }),
      taslak.ortak,
    );
  }

  return (
    <View style={styles.form}>
      <Terms taslak={taslak} change={change} />
      <Members taslak={taslak} change={change} mevcut={mevcut} />
      {!mevcut && <OrderMethod taslak={taslak} change={change} />}
      <Sharing taslak={taslak} change={change} />
      {PUSH_DESTEKLI && <Reminders taslak={taslak} change={change} />}
      <View style={styles.end}>
        <Button
          label={mevcut ? 'Kaydet' : draws ? '🎲 Devam · Kurayı çek' : 'Altın gününü kur'}
          onPress={submit}
        />
        {sil && <Button look="text" tone="down" label="Bu altın gününü sil" onPress={sil} />}
      </View>
      <KuraSonucu
        sonuc={sonuc}
        zaman={kura?.zaman ?? mounted}
        baslangic={tarihYaz(taslak.ilkGun)}
        siklik={taslak.siklik}
        vazgec={() => setSonuc(null)}
        onayla={onayla}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 20, paddingTop: 4 },
  end: { gap: 8 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OdaHikayesiIstegi } from '@/core/stories/lists';
import { showAlert } from '@/platform/alert';
import { Button } from '@/ui/controls/button';
import { Field } from '@/ui/controls/field';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { Chip, Chips, Hint, SectionLabel } from '../controls';

const KINDS = [
  ['yenilik', '★ Yenilik'],
  ['oda', 'Oda duyurusu'],
] as const;
const DAYS = [1, 3, 7] as const;

const LINKS: { chip: string; baglanti?: string; baglantiEtiket?: string }[] = [
  { chip: 'Bağlantı yok' },
  { chip: 'Widget ayarları', baglanti: '/ayarlar', baglantiEtiket: "Widget'ı ayarla" },
  { chip: 'Geçmiş Fiyatlar', baglanti: '/gecmis', baglantiEtiket: 'Geçmiş fiyatlara bak' },
  { chip: 'Birikimim', baglanti: '/hesapla', baglantiEtiket: 'Hesapla' },
  { chip: 'Kuyumcular', baglanti: '/rehber', baglantiEtiket: 'Kuyumculara bak' },
  { chip: 'Zekat', baglanti: '/zekat', baglantiEtiket: 'Zekat hesapla' },
  { chip: 'Altın Günü', baglanti: '/gunler', baglantiEtiket: 'Altın günü kur' },
  { chip: 'Tavsiye et', baglanti: '/tavsiye', baglantiEtiket: 'Arkadaşını davet et' },
  { chip: 'Ne Alırım', baglanti: '/ne-alirim', baglantiEtiket: 'Ne alırım? Hesapla' },
  { chip: 'Neler yeni', baglanti: '/yenilikler', baglantiEtiket: 'Yeniliklere bak' },
  { chip: 'Döviz', baglanti: '/?sekme=doviz', baglantiEtiket: 'Döviz fiyatlarına bak' },
];

/** A story of the chamber's own. `publish` answers whether it went out. */
export function ChamberStoryForm({ publish }: { publish: (body: OdaHikayesiIstegi) => Promise<boolean> }) {
  const [tur, setTur] = useState<OdaHikayesiIstegi['tur']>('yenilik');
  const [baslik, setBaslik] = useState('');
  const [aciklama, setAciklama] = useState('');
  const [link, setLink] = useState(0);
  const [gun, setGun] = useState<OdaHikayesiIstegi['gun']>(3);
  const { mesgul, calistir } = useIslemKilidi();

  async function ekle() {
    if (baslik.trim() === '') return showAlert('Eksik', 'Başlık yaz.');
    const { baglanti, baglantiEtiket } = LINKS[link] ?? {};
    const body = {
      tur,
      baslik: baslik.trim(),
      aciklama: aciklama.trim(),
      gun,
      ...(baglanti && { baglanti, baglantiEtiket }),
    };
    if (!(await publish(body))) return;
    setBaslik('');
    setAciklama('');
    setLink(0);
    showAlert('Yayında ✓', `${gun} gün boyunca halkalarda görünür.`);
  }

  return (
    <>
      <SectionLabel text="YENİLİK / ODA HİKÂYESİ EKLE" above={20} />
      <View style={styles.form}>
        <Chips>
          {KINDS.map(([key, text]) => (
            <Chip key={key} equal text={text} selected={key === tur} onPress={() => setTur(key)} />
          ))}
        </Chips>
        <Field
          placeholder="Başlık — örn. Widget'ta istediğin ürünler"
          maxLength={80}
          value={baslik}
          onChangeText={setBaslik}
        />
        <Field
          placeholder="Kısa açıklama (isteğe bağlı)"
          multiline
          maxLength={240}
          value={aciklama}
          onChangeText={setAciklama}
        />
        <Hint text="Düğme nereye götürsün?" />
        <Chips>
          {LINKS.map(({ chip }, i) => (
            <Chip key={chip} text={chip} selected={i === link} onPress={() => setLink(i)} />
          ))}
        </Chips>
        <Hint text="Kaç gün yayında kalsın?" />
        <Chips>
          {DAYS.map((days) => (
            <Chip
              key={days}
              equal
              text={`${days} gün`}
              selected={days === gun}
              onPress={() => setGun(days)}
            />
          ))}
        </Chips>
        <Button
          label={mesgul ? 'Yayınlanıyor…' : 'Yayınla'}
          disabled={mesgul}
          onPress={() => calistir(ekle)}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ form: { gap: 10, marginTop: 4 } });

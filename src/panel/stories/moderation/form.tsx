import { useState } from 'react';
import { View } from 'react-native';
import type { OdaHikayesiIstegi } from '@/core/stories/lists';
import { panelStyles } from '@/panel/kit/styles';
import { Muted } from '@/panel/kit/text';
import { showAlert } from '@/platform/alert';
import { Button } from '@/ui/controls/button';
import { Chip, type ChipProps } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { Caption } from '@/ui/text/caption';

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

const Choice = (props: ChipProps) => <Chip role="button" look="soft" {...props} />;

/** A story of the chamber's own. `publish` answers whether it went out. */
export function ChamberStoryForm({ publish }: { publish: (body: OdaHikayesiIstegi) => Promise<boolean> }) {
  const [tur, setTur] = useState<OdaHikayesiIstegi['tur']>('yenilik');
  const [baslik, setBaslik] = useState('');
  const [aciklama, setAciklama] = useState('');
  const [link, setLink] = useState(0);
  const [gun, setGun] = useState<OdaHikayesiIstegi['gun']>(3);
  const { mesgul, calistir } = useIslemKilidi('chamber story');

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
      <Caption role="heading">YENİLİK / ODA HİKÂYESİ EKLE</Caption>
      <View style={panelStyles.wrap}>
        {KINDS.map(([key, text]) => (
          <Choice
            key={key}
            even
            label={text}
            selected={key === tur}
            disabled={mesgul}
            onPress={() => setTur(key)}
          />
        ))}
      </View>
      <Field
        placeholder="Başlık — örn. Widget'ta istediğin ürünler"
        maxLength={80}
        editable={!mesgul}
        value={baslik}
        onChangeText={setBaslik}
      />
      <Field
        placeholder="Kısa açıklama (isteğe bağlı)"
        multiline
        maxLength={240}
        editable={!mesgul}
        value={aciklama}
        onChangeText={setAciklama}
      />
      <Muted>Düğme nereye götürsün?</Muted>
      <View style={panelStyles.wrap}>
        {LINKS.map(({ chip }, i) => (
          <Choice
            key={chip}
            label={chip}
            selected={i === link}
            disabled={mesgul}
            onPress={() => setLink(i)}
          />
        ))}
      </View>
      <Muted>Kaç gün yayında kalsın?</Muted>
      <View style={panelStyles.wrap}>
        {DAYS.map((days) => (
          <Choice
            key={days}
            even
            label={`${days} gün`}
            selected={days === gun}
            disabled={mesgul}
            onPress={() => setGun(days)}
          />
        ))}
      </View>
      <Button label="Yayınla" busyLabel="Yayınlanıyor…" busy={mesgul} onPress={() => calistir(ekle)} />
    </>
  );
}

import { gunEkle, tarihAraligiYaz } from '@/core/text/days';
import { BANT_EN_COK, banttaEtiketDuser } from '@/core/tv/band';
import {
  baslangicDegis,
  gunArasi,
  TV_BASLIK_SINIR,
  TV_EN_ILERI_GUN,
  TV_EN_UZUN_GUN,
  TV_METIN_SINIR,
  type TvDuyuruTaslagi,
  tvOnizleme,
} from '@/core/tv/tv';
import { GunAdimlayici } from '@/panel/kit/day-stepper';
import { TextLink } from '@/panel/kit/text';
import { Button } from '@/ui/controls/button';
import { Choices } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { SwitchRow } from '@/ui/controls/switch-row';
import { Caption } from '@/ui/text/caption';
import { BantSeridi } from '../band/strip';
import { Detail, ListeBasligi, UyariKutusu } from '../pieces';

const SURELER = [
  { gun: 1, ad: '1 gün' },
  { gun: 3, ad: '3 gün' },
  { gun: 7, ad: '1 hafta' },
  { gun: 14, ad: '2 hafta' },
  { gun: TV_EN_UZUN_GUN + 1, ad: 'En uzun' },
];

interface Props {
  t: TvDuyuruTaslagi;
  yeni: boolean;
  mesgul: boolean;
  /** YYYY-MM-DD */
  bugun: string;
  degis: (t: TvDuyuruTaslagi) => void;
  kaydet: () => void;
  vazgec: () => void;
}

export function TvDuyuruFormu({ t, yeni, mesgul, bugun, degis, kaydet, vazgec }: Props) {
  const onizleme = tvOnizleme(t.baslik, t.metin);
  const baslik = t.baslik.trim();
  const ilk = gunArasi(bugun, t.baslangic);
  const son = gunArasi(bugun, t.bitis);
  const sure = son - ilk + 1;
  return (
    <>
      <ListeBasligi baslik={yeni ? 'Yeni TV duyurusu' : 'TV duyurusunu düzenle'} />
      <Field
        label="Başlık"
        placeholder="Başlık (örn. Cumartesi 10:00'da açığız)"
        maxLength={TV_BASLIK_SINIR}
        editable={!mesgul}
        value={t.baslik}
        onChangeText={(text) => degis({ ...t, baslik: text })}
      />
      <Field
        multiline
        label="Metin"
        placeholder="Metin (isteğe bağlı)…"
        maxLength={TV_METIN_SINIR}
        editable={!mesgul}
        value={t.metin}
        onChangeText={(metin) => degis({ ...t, metin })}
      />
      <Detail>{`Başlık ${t.baslik.length}/${TV_BASLIK_SINIR} · Metin ${t.metin.length}/${TV_METIN_SINIR}`}</Detail>
      <UyariKutusu
        uyarilar={[
          onizleme?.metinTuru === 'ilkCumle' && '⚠ Bantta metnin yalnız ilk cümlesi geçer.',
          onizleme?.metinTuru === 'kesik' &&
            '⚠ İlk cümle bant için uzun: 160 karakterde kesilip “…” ile geçer. Kısa bir ilk cümleyle başla.',
          baslik !== '' &&
            banttaEtiketDuser(baslik, t.metin.trim()) &&
            '⚠ < > arasındaki yazı bantta görünmez (pano onu kod sayıp siler). Ayraç yerine tırnak ya da parantez kullan.',
        ]}
      />
      <Caption>TV BANDINDA GÖRÜNECEĞİ GÜNLER</Caption>
      <GunAdimlayici
        etiket="İlk gün"
        deger={ilk}
        min={Math.min(0, ilk)}
        max={Math.max(TV_EN_ILERI_GUN, ilk)}
        disabled={mesgul}
        onChange={(gun) => degis(baslangicDegis(t, gunEkle(bugun, gun)))}
      />
      <GunAdimlayici
        etiket="Son gün"
        deger={son}
        min={Math.max(0, ilk)}
        max={ilk + TV_EN_UZUN_GUN}
        disabled={mesgul}
        onChange={(gun) => degis({ ...t, bitis: gunEkle(bugun, gun) })}
      />
      <Choices
        label="Süre"
        options={SURELER.map(({ gun, ad }) => ({ key: gun, label: ad, disabled: ilk + gun - 1 < 0 }))}
        value={sure}
        disabled={mesgul}
        onChange={(gun) => degis({ ...t, bitis: gunEkle(t.baslangic, gun - 1) })}
      />
      <Detail>
        {`${tarihAraligiYaz(t.baslangic, t.bitis)} · ${sure} gün. Bant son günün sonunda bırakır; bitişi en çok başlangıçtan ${TV_EN_UZUN_GUN} gün sonrası.`}
      </Detail>
      <SwitchRow
        label="Yayında"
        detail="Kapalıysa kaydedilir ama TV'de görünmez."
        value={t.aktif}
        disabled={mesgul}
        onChange={(aktif) => degis({ ...t, aktif })}
      />
      <Caption>TV BANDINDA BÖYLE GÖRÜNECEK</Caption>
      <BantSeridi b={onizleme?.b ?? ''} o={onizleme?.o ?? ''} />
      <Detail>{`Bantta aynı anda en çok ${BANT_EN_COK} duyuru geçer; Oda duyurularıyla aynı bandı paylaşır.`}</Detail>
      <Button label="Kaydet" busy={mesgul} busyLabel="Kaydediliyor…" disabled={!baslik} onPress={kaydet} />
      <TextLink
        label="Vazgeç"
        tone="inkDim"
        disabled={mesgul}
        onPress={vazgec}
        style={{ alignSelf: 'center' }}
      />
    </>
  );
}

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type GramliUrun, urunCanliFiyat } from '@/core/api/public';
import { esit } from '@/core/base/equal';
import { taneylaMi, URUN_FOTO_EN_COK } from '@/core/members/showcase';
import { formatTL } from '@/core/text/numbers';
import { bildir, olmadi } from '@/panel/kit/dialogs';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { leaveForm, useUnsaved } from '@/panel/kit/unsaved';
import { useComingPhoto } from '@/panel/kit/use-coming-photo';
import { DIGITS_AND_DOTS } from '@/platform/screen/keyboards';
import { useApp, useAppValue } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useBack } from '@/ui/screen/use-back';
import { useStillOpen } from '@/ui/use-still-open';
import { pickSquare } from '../../pick-square';
import { Photos } from './photos';
import type { SaveProduct } from './save';
import { type UrunFormu, urunGovdesi } from './values';

const withPhoto = (images: string[], uri: string) =>
  images.length < URUN_FOTO_EN_COK ? [...images, uri] : images;

const gorselSec = () => pickSquare(0.7, 'Görsel seçmek için galeri izni vermelisin.');

interface Props {
  start: UrunFormu;
  kayitBaslat: (start: UrunFormu) => SaveProduct;
  onClose: () => void;
}

export function ProductForm({ start, kayitBaslat, onClose }: Props) {
  const [form, setForm] = useState(start);
  const [save] = useState(() => kayitBaslat(start));
  const { mesgul, calistir } = useIslemKilidi();
  const stillOpen = useStillOpen();
  const change = (fields: Partial<UrunFormu>) => setForm((current) => ({ ...current, ...fields }));
  // What was typed while it is being saved would be gone with the form.
  const field = (key: 'name' | 'gram' | 'iscilik' | 'price' | 'description') => ({
    editable: !mesgul,
    value: form[key],
    onChangeText: (text: string) => change({ [key]: text }),
  });
  const urun = urunGovdesi(form);
  const byPiece = taneylaMi(form.baseCode);
  const yeni = form.id === null;
  useUnsaved(!esit(form, start));
  useBack(() => leaveForm(onClose));
  const photo = useComingPhoto((uri) =>
    setForm((current) => ({ ...current, images: withPhoto(current.images, uri) })),
  );

  function kaydet() {
    if (!form.name.trim()) return bildir('Eksik', 'Ürün adı gerekli.');
    const send = async () => {
      const late = await photo.arrived();
      await save(late ? { ...form, images: withPhoto(form.images, late) } : form, stillOpen);
    };
    calistir(() => send().then(onClose, olmadi));
  }

  return (
    <Card title={yeni ? 'Yeni Ürün' : 'Ürünü Düzenle'}>
      <Photos
        images={form.images}
        disabled={mesgul}
        coming={photo.coming}
        onAdd={() => photo.choose(gorselSec)}
        onChange={(next) => setForm((current) => ({ ...current, images: next(current.images) }))}
      />
      <Field label="ÜRÜN ADI" placeholder="Ürün adı (örn. 22 Ayar Burma Bilezik)" {...field('name')} />
      <Muted>
        Canlı fiyat: gram gir, hangi fiyata göre hesaplanacağını seç. İşçilik gram başına birim fiyata
        eklenir/düşülür (örn. 22 Ayar 6.100 ₺ iken -200 yazarsan 5.900 ₺'den hesaplanır). Mağazanda her zaman
        güncel fiyatla görünür.
      </Muted>
      <Field
        label={byPiece ? 'ADET' : 'GRAM'}
        placeholder={byPiece ? 'Adet (örn. 1)' : 'Gram (örn. 8,5)'}
        keyboardType="decimal-pad"
        {...field('gram')}
      />
      <BaseChips code={form.baseCode} disabled={mesgul} onChange={(baseCode) => change({ baseCode })} />
      <View style={styles.workmanship}>
        <Field
          label="İŞÇİLİK"
          placeholder="İşçilik (örn. 250 veya -100)"
          keyboardType={DIGITS_AND_DOTS}
          {...field('iscilik')}
          style={panelStyles.grow}
        />
        <Chip
          label="₺"
          spoken="İşçilik lira olarak"
          selected={urun.iscilikTip === 'tl'}
          disabled={mesgul}
          onPress={() => change({ iscilikTip: 'tl', iscilik: form.iscilik.replaceAll('%', '') })}
        />
        <Chip
          label="%"
          spoken="İşçilik yüzde olarak"
          selected={urun.iscilikTip === 'yuzde'}
          disabled={mesgul}
          onPress={() => change({ iscilikTip: 'yuzde' })}
        />
      </View>
      <LivePrice urun={urun} />
      <Field
        label="FİYAT NOTU"
        placeholder="Fiyat notu (örn. Günlük fiyat) — isteğe bağlı"
        {...field('price')}
      />
      <Field label="AÇIKLAMA" placeholder="Kısa açıklama — isteğe bağlı" {...field('description')} />
      <Button
        label={yeni ? 'Ürünü Ekle' : 'Değişiklikleri Kaydet'}
        busy={mesgul}
        busyLabel="Kaydediliyor…"
        onPress={kaydet}
      />
      <Button low look="text" label="Vazgeç" onPress={onClose} />
    </Card>
  );
}

interface BaseProps {
  code: string | null;
  disabled: boolean;
  onChange: (code: string | null) => void;
}

function BaseChips({ code, disabled, onChange }: BaseProps) {
  const { products } = useApp();
  return (
    <View style={panelStyles.wrap}>
      {products.map((product) => (
        <Chip
          key={product.code}
          label={product.name}
          selected={product.code === code}
          disabled={disabled}
          onPress={() => onChange(product.code === code ? null : product.code)}
        />
      ))}
    </View>
  );
}

function LivePrice({ urun }: { urun: GramliUrun }) {
  const fiyat = useAppValue(({ products }) => urunCanliFiyat(urun, products));
  if (fiyat === null)
    return <Muted tone="inkFaint">Gram + baz ürün seçilmezse aşağıdaki fiyat notu gösterilir.</Muted>;
  return (
    <PanelText tone="accent" style={panelStyles.rowTitle}>{`Şu anki fiyatla: ${formatTL(fiyat)}`}</PanelText>
  );
}

const styles = StyleSheet.create({
  workmanship: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type GramliUrun, urunCanliFiyat } from '@/core/api/public';
import { esit } from '@/core/base/equal';
import { formatTL } from '@/core/text/numbers';
import { bildir, olmadi } from '@/panel/kit/dialogs';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { DIGITS_AND_DOTS } from '@/platform/screen/keyboards';
import { useApp, useAppValue } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useUnsaved } from '../../shell/unsaved';
import { Photos } from './photos';
import { type UrunFormu, urunGovdesi } from './values';

interface Props {
  start: UrunFormu;
  kayitBaslat: (start: UrunFormu) => (form: UrunFormu) => Promise<void>;
  onClose: () => void;
}

export function ProductForm({ start, kayitBaslat, onClose }: Props) {
  const [form, setForm] = useState(start);
  const [save] = useState(() => kayitBaslat(start));
  const { mesgul, calistir } = useIslemKilidi();
  const change = (fields: Partial<UrunFormu>) => setForm((current) => ({ ...current, ...fields }));
  const yeni = form.id === null;
  useUnsaved(!esit(form, start));

  function kaydet() {
    if (!form.name.trim()) return bildir('Eksik', 'Ürün adı gerekli.');
    calistir(() => save(form).then(onClose, olmadi));
  }

  return (
    <Card title={yeni ? 'Yeni Ürün' : 'Ürünü Düzenle'}>
      <Photos
        images={form.images}
        onChange={(next) => setForm((current) => ({ ...current, images: next(current.images) }))}
      />
      <Field
        label="ÜRÜN ADI"
        placeholder="Ürün adı (örn. 22 Ayar Burma Bilezik)"
        value={form.name}
        onChangeText={(name) => change({ name })}
      />
      <Muted>
        Canlı fiyat: gram gir, hangi fiyata göre hesaplanacağını seç. İşçilik gram başına birim fiyata
        eklenir/düşülür (örn. 22 Ayar 6.100 ₺ iken -200 yazarsan 5.900 ₺'den hesaplanır). Mağazanda her zaman
        güncel fiyatla görünür.
      </Muted>
      <Field
        label="GRAM"
        placeholder="Gram (örn. 8,5)"
        keyboardType="decimal-pad"
        value={form.gram}
        onChangeText={(gram) => change({ gram })}
      />
      <BaseChips code={form.baseCode} onChange={(baseCode) => change({ baseCode })} />
      <View style={styles.workmanship}>
        <Field
          label="İŞÇİLİK"
          placeholder="İşçilik (örn. 250 veya -100)"
          keyboardType={DIGITS_AND_DOTS}
          value={form.iscilik}
          onChangeText={(iscilik) => change({ iscilik })}
          style={panelStyles.grow}
        />
        <Chip
          label="₺"
          spoken="İşçilik lira olarak"
          selected={form.iscilikTip === 'tl'}
          onPress={() => change({ iscilikTip: 'tl' })}
        />
        <Chip
          label="%"
          spoken="İşçilik yüzde olarak"
          selected={form.iscilikTip === 'yuzde'}
          onPress={() => change({ iscilikTip: 'yuzde' })}
        />
      </View>
      <LivePrice urun={urunGovdesi(form)} />
      <Field
        label="FİYAT NOTU"
        placeholder="Fiyat notu (örn. Günlük fiyat) — isteğe bağlı"
        value={form.price}
        onChangeText={(price) => change({ price })}
      />
      <Field
        label="AÇIKLAMA"
        placeholder="Kısa açıklama — isteğe bağlı"
        value={form.description}
        onChangeText={(description) => change({ description })}
      />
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

function BaseChips({ code, onChange }: { code: string | null; onChange: (code: string | null) => void }) {
  const { products } = useApp();
  return (
    <View style={panelStyles.wrap}>
      {products.map((product) => (
        <Chip
          key={product.code}
          label={product.name}
          selected={product.code === code}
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

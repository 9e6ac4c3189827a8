import { View } from 'react-native';
import { trBuyuk } from '@/core/text/turkish';
import { useApp } from '@/shell/state/use-app';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { SegmentBar } from '@/ui/controls/segment-bar';
import { BottomSheet } from '@/ui/sheet/bottom-sheet';
import { Caption } from '@/ui/text/caption';
import { layout, Words } from '../kit/texts';
import { ondalikYaz } from '../numbers';
import { hasOran, kodunAyari, varlikFiyati } from '../valuation';
import { adVeBirim, secenekler, sekmeDegistir, tarihBicimle, type VarlikTaslagi } from './draft';
import type { HoldingEditor } from './use-editor';

const SEKMELER = [
  { key: 'altin', label: 'Altın' },
  { key: 'doviz', label: 'Döviz · Gümüş' },
] as const;

export function VarlikSayfasi({ editor }: { editor: HoldingEditor }) {
  const { products } = useApp();
  const { draft, setDraft, saving } = editor;
  const { kalem, sekme, code } = draft;
  const set = (fields: Partial<VarlikTaslagi>) => setDraft((current) => ({ ...current, ...fields }));
  const title = kalem ? 'Varlığı Düzenle' : 'Varlık Ekle';
  const { ad, birim = 'adet' } = adVeBirim(draft, products);
  const yaklasikAyar =
    code !== null && varlikFiyati(code, products, null)?.yaklasik ? kodunAyari(code) : undefined;
  return (
    <BottomSheet
      open={editor.open}
      onClose={editor.close}
      onGone={editor.onGone}
      locked={saving}
      title={title}
      label={title}
      closeText={null}
      tapBeside="keyboard"
      veil="rgba(0, 0, 0, 0.55)"
      maxHeight={0.94}
      footer={
        <View style={layout.footer}>
          <View style={layout.row}>
            <Button
              label="Vazgeç"
              look="outlined"
              tone="ink"
              disabled={saving}
              onPress={editor.close}
              style={layout.fill}
            />
            <Button
              label={kalem ? 'Kaydet' : 'Ekle'}
              busy={saving}
              onPress={editor.kalemKaydet}
              style={layout.fill}
            />
          </View>
          {kalem && (
            <Button
              label="Bu varlığı sil"
              look="text"
              low
              tone="down"
              disabled={saving}
              onPress={editor.closeToDelete}
            />
          )}
        </View>
      }
    >
      <SegmentBar
        segments={SEKMELER}
        selected={sekme}
        onSelect={(key) => setDraft((current) => sekmeDegistir(current, key, products))}
      />
      <View style={layout.stack}>
        <Caption>{sekme === 'altin' ? 'ÜRÜN' : 'VARLIK'}</Caption>
        <View style={layout.wrap}>
          {secenekler(sekme, products).map((choice) => (
            <Chip
              key={choice.code}
              role="button"
              label={choice.name}
              selected={choice.code === code}
              onPress={() => set({ code: choice.code })}
            />
          ))}
        </View>
        {yaklasikAyar !== undefined && (
          <Words kind="note">
            {`Alışı yayınlanmadığı için has karşılığıyla yaklaşık değerlenir: gram × ${ondalikYaz(hasOran(yaklasikAyar), 3)} × 24 ayar alışı.`}
          </Words>
        )}
      </View>
      <Field
        label={`MİKTAR (${trBuyuk(birim)})`}
        autoFocus
        aria-label={`Miktar, ${birim}`}
        // The field has the focus from the start, before the reader comes past the chosen product.
        accessibilityHint={ad}
        keyboardType="decimal-pad"
        placeholder={sekme === 'doviz' && code !== 'GUMUSTRY' ? 'örn. 100' : 'örn. 8,5'}
        value={draft.miktar}
        onChangeText={(miktar) => set({ miktar })}
      />
      <Field
        label="ALIŞ MALİYETİ — İSTEĞE BAĞLI (birim başına ₺)"
        aria-label="Alış maliyeti, isteğe bağlı, birim başına lira"
        keyboardType="decimal-pad"
        placeholder="Girersen kâr/zararını gösteririz"
        value={draft.maliyet}
        onChangeText={(maliyet) => set({ maliyet })}
      />
      <Field
        label="ALIM TARİHİ — İSTEĞE BAĞLI"
        aria-label="Alım tarihi, isteğe bağlı, gün ay yıl"
        keyboardType="number-pad"
        maxLength={10}
        placeholder={kalem ? 'Bilinmiyorsa boş bırak' : 'Boş bırakırsan bugün yazılır'}
        value={draft.tarih}
        onChangeText={(text) => set({ tarih: tarihBicimle(text) })}
      />
    </BottomSheet>
  );
}

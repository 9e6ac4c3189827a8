import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { positiveNumber } from '@/core/base/readers';
import { formatTL } from '@/core/text/numbers';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Field } from '@/ui/controls/field';
import { Caption } from '@/ui/text/caption';
import { TouchRest } from '@/ui/touch-rest';
import { ReadFailed } from '../../kit/read-failed';
import { Bold, layout, Words } from '../../kit/texts';
import { tutarOku } from '../../numbers';
import { paraFormatla } from '../inputs';
import { kayitTarihi, odemeDurumu, type ZekatKaydi } from '../records';
import type { ZakatRecords } from './use-records';

export function SavedResults({ records }: { records: ZakatRecords }) {
  const { value: kayitlar = [], failed } = records.saved;
  if (failed) return <ReadFailed saved={records.saved} />;
  if (kayitlar.length === 0) return null;
  return (
    <TouchRest since={records.editing ?? ''} style={layout.stack}>
      <Caption role="heading">KAYDETTİĞİN HESAPLAR</Caption>
      {kayitlar.map((kayit) => (
        <SavedResult key={kayit.id} kayit={kayit} records={records} />
      ))}
      <Words kind="note">Kayıtlar ve girdiğin kalemler yalnızca bu telefonda saklanır.</Words>
    </TouchRest>
  );
}

interface Props {
  kayit: ZekatKaydi;
  records: ZakatRecords;
}

function SavedResult({ kayit, records }: Props) {
  const tarih = kayitTarihi(kayit);
  const { odenen, kalan, tamam } = odemeDurumu(kayit);
  const payable = positiveNumber(kayit.zekat) !== null;
  const open = records.editing === kayit.id;
  return (
    <Card style={styles.card}>
      <View style={layout.row}>
        <View style={layout.fill}>
          <Words kind="name" maxFontSizeMultiplier={1.3}>
            {tarih}
          </Words>
          <Words kind="note" maxFontSizeMultiplier={1.3}>{`${formatTL(kayit.matrah)} üzerinden`}</Words>
        </View>
        <Words kind="amount" tone="goldDim" maxFontSizeMultiplier={1.15} style={[layout.end, layout.right]}>
          {formatTL(kayit.zekat)}
        </Words>
        <Button
          label="Sil"
          spoken={`${tarih} hesabını sil`}
          look="text"
          low
          tone="down"
          disabled={records.busy}
          onPress={() => records.kayitSil(kayit.id, tarih)}
          style={layout.word}
        />
      </View>
      {payable && (
        <View style={layout.row}>
          <View style={layout.fill}>
            {tamam && (
              <Words tone="up">
                <Bold>✓ Tamamlandı</Bold>
              </Words>
            )}
            {!tamam && odenen > 0 && (
              <Words kind="note">
                <Bold>{formatTL(odenen)}</Bold> verildi · kalan <Bold>{formatTL(kalan)}</Bold>
              </Words>
            )}
          </View>
          <Button
            label={open ? 'Vazgeç' : tamam ? 'Düzelt' : 'Verdim'}
            spoken={tamam ? 'Verilen tutarı düzelt' : 'Verdiğin tutarı işaretle'}
            aria-expanded={open}
            look="text"
            low
            tone="accent"
            disabled={records.busy}
            onPress={() => records.odemeAc(kayit.id)}
            style={layout.word}
          />
        </View>
      )}
      {payable && open && <PaymentEditor kayit={kayit} records={records} />}
    </Card>
  );
}

function PaymentEditor({ kayit, records }: Props) {
  const [typed, setTyped] = useState('');
  const { odenen, kalan, tamam } = odemeDurumu(kayit);
  const { busy } = records;
  const tutar = tutarOku(typed);
  const add = () => {
    if (tutar > 0) records.odemeYaz(kayit.id, odenen + tutar);
  };
  return (
    <View style={styles.editor}>
      <Field
        autoFocus
        aria-label="Verdiğin tutar"
        keyboardType="number-pad"
        returnKeyType="done"
        placeholder={tamam ? 'Verdiğin tutar (₺)' : `Verdiğin tutar · kalan ${formatTL(kalan)}`}
        value={typed}
        onChangeText={(text) => setTyped(paraFormatla(text))}
        onSubmitEditing={add}
      />
      <View style={layout.wrap}>
        <Button label="Ekle" busy={busy} disabled={tutar <= 0} onPress={add} style={styles.button} />
        {!tamam && (
          <Button
            label="Tamamını verdim"
            look="outlined"
            disabled={busy}
            onPress={() => records.odemeYaz(kayit.id, kayit.zekat)}
            style={styles.button}
          />
        )}
        {odenen > 0 && (
          <Button
            label="Sıfırla"
            look="text"
            low
            tone="down"
            disabled={busy}
            onPress={() => records.odemeSifirla(kayit.id, kayitTarihi(kayit))}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4, paddingVertical: 8 },
  editor: { gap: 8, paddingBottom: 6 },
  button: { flexGrow: 1 },
});

import { StyleSheet, View } from 'react-native';
import { quietly } from '@/core/base/async';
import { yerelIso } from '@/core/base/calendar';
import { uzunTarih } from '@/core/text/times';
import { paylasiliyor, shareText } from '@/platform/one-share';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { useStore } from '@/ui/use-store';
import { layout, Words } from '../../kit/texts';
import { Total } from '../../kit/total';
import { usePaylasimAni } from '../../kit/use-share-moment';
import { gramYaz } from '../inputs';
import { kayitliMi } from '../records';
import { sonrakiZekatTarihi, type ZekatSonucu } from '../rules';
import { zekatMetni } from '../share-text';
import { Reminder } from './notes';
import type { ZakatRecords } from './use-records';

interface Props {
  sonuc: ZekatSonucu;
  /** What is owned and not in the sum, for want of a price. */
  fiyatsiz: readonly string[];
  /** All that the result rests on but the prices. */
  iz: string;
  records: ZakatRecords;
  today: number;
}

export function Result({ sonuc, fiyatsiz, iz, records, today }: Props) {
  const an = usePaylasimAni();
  const sharing = useStore(paylasiliyor);
  if (sonuc.nisapTL === null) {
    return (
      <Words tone="down" style={layout.center}>
        Gram altın alış fiyatı yayınlanmadığı için nisap hesaplanamadı. Fiyatlar güncellendiğinde tekrar dene.
      </Words>
    );
  }
  const gun = yerelIso(today);
  const kayitli = kayitliMi(records.saved.value ?? [], sonuc, gun, iz);
  const paylas = () => quietly(shareText(zekatMetni(sonuc, fiyatsiz, an, Date.now())));
  const share = (
    <Button
      label="↗ Paylaş"
      spoken="Paylaş"
      look="outlined"
      busy={sharing}
      onPress={paylas}
      style={styles.button}
    />
  );
  const missing = fiyatsiz.length > 0 && (
    <Words kind="note" tone="down" style={layout.center}>
      {`${fiyatsiz.join(' · ')} bu hesapta yok: fiyatı şu an alınamadı. ₺ karşılığını yukarıya yazmadıysan sonuç eksik.`}
    </Words>
  );
  return (
    <>
      {sonuc.gecti ? (
        <Card look="lit" style={layout.stack}>
          <Words kind="name" style={layout.center}>
            Vermen gereken zekat
          </Words>
          <Total tutar={sonuc.zekatTL} />
          {sonuc.zekatHasGram > 0 && (
            <Words
              style={layout.center}
            >{`≈ ${gramYaz(sonuc.zekatHasGram)} gram saf altın olarak da verilebilir`}</Words>
          )}
          {missing}
          <View style={layout.wrap}>
            <Button
              label={kayitli ? '✓ Kaydedildi' : 'Bu hesabı kaydet'}
              spoken={kayitli ? 'Kaydedildi' : 'Bu hesabı kaydet'}
              busy={records.busy && !kayitli}
              disabled={kayitli}
              onPress={() => records.kaydet(sonuc, iz)}
              style={styles.button}
            />
            {share}
          </View>
          <Words kind="note" style={layout.center}>
            {`Bugün kaydedersen sonraki zekat vaktin ${uzunTarih(sonrakiZekatTarihi(gun))}`}
          </Words>
        </Card>
      ) : (
        <Card>
          <Words tone="ink" style={layout.center}>
            {missing
              ? 'Hesaba katılabilen varlığın nisabın altında.'
              : 'Toplam varlığın nisabın altında —\nbu hesaba göre zekat gerekmiyor.'}
          </Words>
          {missing}
          {share}
        </Card>
      )}
      <Reminder eski={an.etiket?.tur === 'son'} />
    </>
  );
}

const styles = StyleSheet.create({ button: { flexGrow: 1 } });

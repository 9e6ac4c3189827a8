import { StyleSheet, View } from 'react-native';
import { quietly } from '@/core/base/async';
import { yerelIso } from '@/core/base/calendar';
import { uzunTarih } from '@/core/feed/feed';
import { paylasiliyor, shareText } from '@/platform/one-share';
import { paylasimImzasi } from '@/shell/invites/sharing';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { useStore } from '@/ui/use-store';
import { layout, Words } from '../../kit/texts';
import { Total } from '../../kit/total';
import { gramYaz } from '../inputs';
import { kayitliMi } from '../records';
import { sonrakiZekatTarihi, type ZekatSonucu } from '../rules';
import { zekatMetni } from '../share-text';
import { Reminder } from './notes';
import type { ZakatRecords } from './use-records';

export function Result({
  sonuc,
  records,
  today,
}: {
  sonuc: ZekatSonucu;
  records: ZakatRecords;
  today: number;
}) {
  const { role } = useApp();
  const sharing = useStore(paylasiliyor);
  if (sonuc.nisapTL === null) {
    return (
      <Words tone="down" style={layout.center}>
        Gram altın alış fiyatı yayınlanmadığı için nisap hesaplanamadı. Fiyatlar güncellendiğinde tekrar dene.
      </Words>
    );
  }
  const gun = yerelIso(today);
  const kayitli = kayitliMi(records.saved.value ?? [], sonuc, gun);
  const paylas = () => quietly(shareText(zekatMetni(sonuc, Date.now(), paylasimImzasi(role === null))));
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
          <View style={layout.wrap}>
            <Button
              label={kayitli ? '✓ Kaydedildi' : 'Bu hesabı kaydet'}
              spoken={kayitli ? 'Kaydedildi' : 'Bu hesabı kaydet'}
              busy={records.busy && !kayitli}
              disabled={kayitli}
              onPress={() => records.kaydet(sonuc)}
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
            {'Toplam varlığın nisabın altında —\nbu hesaba göre zekat gerekmiyor.'}
          </Words>
          {share}
        </Card>
      )}
      <Reminder />
    </>
  );
}

const styles = StyleSheet.create({ button: { flexGrow: 1 } });

import { useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { kodGecerliMi } from '@/core/invites/codes';
import { UYGULAMA_ADI } from '@/core/settings';
import { veriYedekle, yedektenGeriYukle } from '@/settings/backup/flows';
import { verilerimiSil } from '@/settings/deletion/flow';
import { Bolum, Satir } from '@/settings/kit';
import { underWay } from '@/settings/under-way';
import { useDavet } from '@/shell/invites/invites';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Window } from '@/ui/sheet/window';
import { useTheme } from '@/ui/theme';
import { useStore } from '@/ui/use-store';
import { gelistiriciyeYaz } from './developer';

export function Verilerim() {
  const { role } = useApp();
  const kod = useDavet().durum?.kod ?? '';
  const davetKodu = kodGecerliMi(kod) ? kod : null;
  const [deleting, setDeleting] = useState(false);
  return (
    <Bolum baslik="VERİLERİM">
      <Satir
        ilk
        ikon="archive-outline"
        yazi="Verilerimi yedekle"
        alt="Birikim, altın günü, zekat, alarm ve takip listen tek yedekte"
        bas={veriYedekle}
      />
      <Satir
        ikon="clipboard-outline"
        yazi="Yedekten geri yükle"
        alt="Kopyaladığın yedek metnini yapıştırır"
        bas={yedektenGeriYukle}
      />
      {!role && (
        <Satir
          ikon="trash-outline"
          yazi="Verilerimi sil"
          alt={deleting ? 'Siliniyor…' : 'Telefondaki kayıtların, sunucudaki bildirim ve takip kaydın'}
          bas={deleting ? undefined : () => verilerimiSil({ davetKodu, durum: setDeleting })}
        />
      )}
      {!role && davetKodu && (
        <Satir
          ikon="mail-outline"
          yazi="Davet kaydımın silinmesini iste"
          alt={`Davet kodunla (${davetKodu}) WhatsApp'tan bize yazar`}
          bas={() =>
            gelistiriciyeYaz(
              `Merhaba, ${UYGULAMA_ADI} uygulamasındaki davet kaydımın sunucudan silinmesini istiyorum.\nDavet kodum: ${davetKodu}`,
            )
          }
        />
      )}
      <UnderWay />
    </Bolum>
  );
}

/** Over the whole app, while its records are being exchanged. */
function UnderWay() {
  const { colors } = useTheme();
  const shown = useStore(underWay);
  return (
    <Window open={shown !== null} onClose={() => undefined}>
      <View style={styles.veil}>
        <Card style={styles.card}>
          <ActivityIndicator aria-hidden color={colors.accent} />
          <Text role="alert" style={[styles.words, { color: colors.ink }]}>
            {shown}
          </Text>
        </Card>
      </View>
    </Window>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.5)' },
  card: { flexDirection: 'row', alignItems: 'center' },
  words: { fontSize: 15, fontWeight: '600' },
});

import { StyleSheet, View } from 'react-native';
import type { IletisimMesaji } from '@/core/api/records';
import { duzMetin } from '@/core/text/server-text';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { baglantiAc, telefonAra, whatsappAc } from '@/platform/links/links';
import { Badge } from '@/ui/badge';
import { Chip } from '@/ui/controls/chip';
import { Press } from '@/ui/controls/press';
import { useTheme } from '@/ui/theme';
import { silmeSuresi, silmeSuresiMetni, silmeTalebiMi } from './deletion';
import { KayitBilgisi, type Uyeler } from './record-block';
import { epostaAdresi, okunur, sonGun, uyeNo, zaman } from './rules';

interface Props {
  mesaj: IletisimMesaji;
  uyeler: Uyeler;
  now: number;
  acik: boolean;
  /** The action that is under way. */
  mesgul: 'okundu' | 'sil' | undefined;
  onToggle: () => void;
  okundu: () => void;
  sil: () => void;
}

export function MesajSatiri({ mesaj, uyeler, now, acik, mesgul, onToggle, okundu, sil }: Props) {
  const { colors } = useTheme();
  const talep = silmeTalebiMi(mesaj);
  const yeni = !mesaj.read;
  const ad = okunur(mesaj.name) || 'Adsız';
  const telefon = okunur(mesaj.phone);
  const eposta = okunur(mesaj.email);
  return (
    <View
      style={[
        styles.frame,
        talep
          ? { borderColor: colors.down, backgroundColor: `${colors.down}0f` }
          : { borderColor: colors.hair },
        !talep && yeni && { borderLeftWidth: 4, borderLeftColor: colors.accent },
      ]}
    >
      <Press aria-expanded={acik} onPress={onToggle} style={styles.body}>
        <View style={styles.head}>
          {yeni && <View style={[styles.dot, { backgroundColor: talep ? colors.down : colors.accent }]} />}
          <PanelText numberOfLines={1} style={[styles.name, yeni && styles.heavy]}>
            {ad}
          </PanelText>
          <PanelText tone="inkFaint" style={panelStyles.rowDetail}>
            {zaman(mesaj.createdAt, now)}
          </PanelText>
        </View>
        {talep && <Rozetler talep={mesaj} now={now} />}
        <Muted tone="ink" numberOfLines={acik ? undefined : 3}>
          {duzMetin(mesaj.message)}
        </Muted>
      </Press>
      {talep && acik && (
        <Muted>
          {`Son gün: ${sonGun(mesaj)}. Kuyumcuyu kayıtlı telefonundan arayıp talebi doğruladıktan sonra hesabı Üyeler › Üyelikler'de bulup Sil ile kaldır, sonra bu talebi sil.`}
        </Muted>
      )}
      {talep && <KayitBilgisi talep={mesaj} uyeler={uyeler} />}
      {acik && !!(telefon || eposta) && (
        <View style={panelStyles.wrap}>
          {!!telefon && (
            <>
              <Chip label={`Ara · ${telefon}`} onPress={() => telefonAra(telefon)} />
              <Chip
                label="WhatsApp"
                spoken={`WhatsApp'tan yaz · ${telefon}`}
                onPress={() => whatsappAc(null, telefon)}
              />
            </>
          )}
          {!!eposta && (
            <Chip label={`E-posta · ${eposta}`} onPress={() => baglantiAc(epostaAdresi(eposta))} />
          )}
        </View>
      )}
      <View style={[panelStyles.row, styles.actions]}>
        {yeni ? (
          <Chip
            label="✓ Okundu"
            spoken="Okundu olarak işaretle"
            tone="goldDim"
            busy={mesgul === 'okundu'}
            disabled={mesgul !== undefined}
            onPress={okundu}
          />
        ) : (
          <Muted tone="inkFaint">✓ okundu</Muted>
        )}
        <Chip
          label="Sil"
          spoken={`${ad} ${talep ? 'silme talebini' : 'mesajını'} sil`}
          tone="down"
          busy={mesgul === 'sil'}
          disabled={mesgul !== undefined}
          onPress={sil}
        />
      </View>
    </View>
  );
}

function Rozetler({ talep, now }: { talep: IletisimMesaji; now: number }) {
  const no = uyeNo(talep);
  const sure = silmeSuresi(talep, now);
  return (
    <View style={panelStyles.wrap}>
      <Badge label="HESAP SİLME TALEBİ" tone="#ffffff" ground="down" />
      <Badge label="DOĞRULANMAMIŞ" tone={fixed.amber} edge={fixed.amber} />
      {no !== null && <Badge label={`Üye No: ${no}`} tone="inkDim" />}
      {sure && <Badge label={silmeSuresiMetni(sure)} tone="down" />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { gap: 8, borderWidth: 1, borderRadius: 12, padding: 12 },
  body: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  name: { flex: 1, fontSize: 14.5, fontWeight: '500' },
  heavy: { fontWeight: '800' },
  actions: { justifyContent: 'space-between' },
});

import { StyleSheet, Text, View } from 'react-native';
import { type AltinGunuGrubu, katilimciMi } from '@/core/goldday/group';
import { type AltinGunuTuru, guncelMi, turlar, turuIsaretleyebilir } from '@/core/goldday/turns';
import { type BirimFiyatlari, miktarYaz, paraBirimiMi } from '@/core/goldday/units';
import { Metin, Note, shared } from '@/goldday/text';
import { paylasiliyor } from '@/platform/one-share';
import { usePriceLabel } from '@/shell/live/use-price-label';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { useToday } from '@/ui/use-now';
import { useStore } from '@/ui/use-store';
import { OrtakKarti } from './sharing-card';
import { fiyatMetinleri, kuraMetni } from './texts';
import { TurKarti } from './turn-card';
import { TurSatiri } from './turn-row';

interface TurnsProps {
  g: AltinGunuGrubu;
  acikTur: number | null;
  setAcikTur: (no: number | null) => void;
  isaretle: (no: number, uye: string) => void;
}

interface Props extends TurnsProps {
  fiyat: BirimFiyatlari;
  paylas: () => void;
  duzenle: () => void;
  baglantiPaylas: () => void;
  ayril: () => void;
  benDegis: () => void;
}

export function Detay({ g, fiyat, acikTur, setAcikTur, isaretle, ...actions }: Props) {
  const { colors } = useTheme();
  const etiket = usePriceLabel();
  const today = useToday();
  const turns = turlar(g, today);
  const texts = fiyatMetinleri(g, fiyat, paraBirimiMi(g.birim) ? null : etiket);
  const kura = kuraMetni(g.sira);
  const sharing = useStore(paylasiliyor);
  return (
    <>
      {turns.length > 0 && <TurKarti g={g} t={turns.find(guncelMi)} deger={texts.turDegeri} today={today} />}
      <View style={shared.section}>
        {kura && (
          <View style={[styles.draw, { backgroundColor: colors.seciliZemin, borderColor: colors.hair }]}>
            <Note size={12.5}>{kura}</Note>
          </View>
        )}
        <Note size={14} style={styles.amount}>
          Kişi başı <Text style={[shared.bold, { color: colors.ink }]}>{miktarYaz(g.miktar, g.birim)}</Text>
          {texts.kisiBasiEki}
        </Note>
      </View>

      <Turns g={g} today={today} acikTur={acikTur} setAcikTur={setAcikTur} isaretle={isaretle} />

      {turns.length > 0 && (
        <Card style={shared.section}>
          <Caption role="heading">GÜNÜN TAMAMI</Caption>
          <Metin>{texts.toplam}</Metin>
          <Note>
            Getirilen: {count(turns, 'getiren')} / {count(turns, 'getirecekler')}
          </Note>
        </Card>
      )}

      {g.ortak && (
        <OrtakKarti
          g={g}
          ortak={g.ortak}
          benDegis={actions.benDegis}
          baglantiPaylas={actions.baglantiPaylas}
        />
      )}

      <View style={styles.buttons}>
        <Button label="Takvimi paylaş" busy={sharing} onPress={actions.paylas} style={shared.fill} />
        {katilimciMi(g) ? (
          <Button
            look="outlined"
            tone="down"
            label="Gruptan ayrıl"
            onPress={actions.ayril}
            style={shared.fill}
          />
        ) : (
          <Button look="outlined" label="Düzenle" onPress={actions.duzenle} style={shared.fill} />
        )}
      </View>

      <Note size={12} center>
        {g.ortak
          ? 'Telefon numaraları yalnız bu telefonda kalır.'
          : 'Kayıt yalnız bu telefonda tutulur; uygulamayı silersen kaybolur.'}
        {'\n'}
        {texts.dipnot}
      </Note>
    </>
  );
}

const count = (turns: AltinGunuTuru[], list: 'getiren' | 'getirecekler') =>
  turns.reduce((sum, turn) => sum + turn[list].length, 0);

/** Knows no price, and so is not drawn again with one. */
function Turns({ g, today, acikTur, setAcikTur, isaretle }: TurnsProps & { today: number }) {
  if (g.uyeler.length === 0) return null;
  return (
    <Card style={shared.rows}>
      {turlar(g, today).map((t) => (
        <TurSatiri
          key={t.no}
          g={g}
          t={t}
          ilk={t.no === 0}
          acik={t.no === acikTur}
          ac={() => setAcikTur(t.no === acikTur ? null : t.no)}
          isaretle={(uye) => isaretle(t.no, uye)}
          salt={!turuIsaretleyebilir(g, t, today)}
        />
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  draw: {
    alignSelf: 'flex-start',
    borderRadius: 14,
    borderWidth: 1,
    paddingHorizontal: 12,
    paddingVertical: 5,
  },
  amount: { paddingHorizontal: 2 },
  buttons: { flexDirection: 'row', gap: 10 },
});

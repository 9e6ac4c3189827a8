import { StyleSheet, Text, View } from 'react-native';
import type { AltinGunuGrubu, AltinGunuUyesi } from '@/core/goldday/group';
import { hatirlatmaAdresi } from '@/core/goldday/messages';
import { type AltinGunuTuru, guncelMi } from '@/core/goldday/turns';
import { KISA_AYLAR, trBuyuk } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import { Metin, Note, shared } from '@/goldday/text';
import { baglantiAc } from '@/platform/links/links';
import { Badge } from '@/ui/badge';
import { Chip } from '@/ui/controls/chip';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';

interface Props {
  g: AltinGunuGrubu;
  t: AltinGunuTuru;
  ilk: boolean;
  acik: boolean;
  ac: () => void;
  isaretle: (uye: string) => void;
  /** The user may not mark on this turn. */
  salt: boolean;
}

export function TurSatiri({ g, t, ilk, acik, ac, isaretle, salt }: Props) {
  const { colors } = useTheme();
  const current = guncelMi(t);
  return (
    <View
      style={[
        !ilk && { borderTopWidth: 1, borderTopColor: colors.hair },
        current && { backgroundColor: `${fixed.gold}1a` },
      ]}
    >
      <Press aria-expanded={acik} onPress={ac} style={[shared.row, styles.head]}>
        <View style={[styles.date, { borderColor: current ? fixed.gold : colors.hair }]}>
          <Metin size={17} bold tone="num" maxFontSizeMultiplier={1.1}>
            {t.tarih.getDate()}
          </Metin>
          <Note size={10} bold maxFontSizeMultiplier={1.1}>
            {trBuyuk(KISA_AYLAR[t.tarih.getMonth()] ?? '')}
          </Note>
        </View>
        <View style={styles.middle}>
          <View style={styles.name}>
            <Metin bold tone={t.durum === 'gecti' ? 'inkDim' : 'ink'} numberOfLines={1} style={shared.shrink}>
              {t.no + 1}. {t.alan.ad}
            </Metin>
            {t.alan.ben && (
              <Metin size={11} bold tone="goldDim">
                {'  SEN'}
              </Metin>
            )}
          </View>
          <View style={styles.state}>
            <Note>
              {t.getiren.length}/{t.getirecekler.length} kişi getirdi
            </Note>
            <StateBadge t={t} />
          </View>
        </View>
        <Icon name={acik ? 'chevron-up' : 'chevron-down'} size={18} color={colors.inkFaint} />
      </Press>

      {acik && (
        <View style={styles.open}>
          <Note>{instruction(t, salt)}</Note>
          {t.getirecekler.map((uye) => {
            const getirdi = t.getiren.includes(uye.id);
            const reminds = !getirdi && !salt && !uye.ben && t.durum !== 'ileride';
            return (
              <CheckRow
                key={uye.id}
                uye={uye}
                getirdi={getirdi}
                salt={salt}
                isaretle={() => isaretle(uye.id)}
                hatirlat={reminds ? () => baglantiAc(hatirlatmaAdresi(g, t, uye)) : undefined}
              />
            );
          })}
        </View>
      )}
    </View>
  );
}

function instruction(t: AltinGunuTuru, salt: boolean) {
  if (!salt) return 'Getirenleri işaretle:';
  return t.alan.ben ? 'Günün gelince (bir gün önceden) işaretleyebilirsin. Kim getirdi:' : 'Kim getirdi:';
}

function StateBadge({ t }: { t: AltinGunuTuru }) {
  if (t.durum === 'ileride') return null;
  if (guncelMi(t)) return <Badge solid label={t.durum === 'bugun' ? 'BUGÜN' : 'SIRADAKİ'} />;
  const missing = t.getirecekler.length - t.getiren.length;
  return missing > 0 ? (
    <Badge solid tone="down" label={`${missing} EKSİK`} />
  ) : (
    <Badge solid tone="up" label="✓ TAMAM" />
  );
}

interface CheckProps {
  uye: AltinGunuUyesi;
  getirdi: boolean;
  salt: boolean;
  isaretle: () => void;
  hatirlat?: () => void;
}

const REMIND = [{ name: 'hatirlat', label: 'WhatsApp ile hatırlat' }];

function CheckRow({ uye, getirdi, salt, isaretle, hatirlat }: CheckProps) {
  const { colors } = useTheme();
  return (
    <View style={shared.row}>
      <Press
        role="checkbox"
        aria-checked={getirdi}
        spoken={`${uye.ad} getirdi`}
        disabled={salt}
        // Who has brought stays easy to read where nothing can be marked.
        dim={{ disabled: 1 }}
        accessibilityActions={hatirlat && REMIND}
        onAccessibilityAction={({ nativeEvent }) => nativeEvent.actionName === 'hatirlat' && hatirlat?.()}
        onPress={isaretle}
        style={[shared.row, shared.fill, styles.check]}
      >
        <Icon
          name={getirdi ? 'checkmark-circle' : 'ellipse-outline'}
          size={24}
          color={getirdi ? colors.up : salt ? `${colors.inkFaint}77` : colors.inkFaint}
        />
        <Metin style={shared.fill}>
          {uye.ad}
          {uye.ben && <Text style={{ color: colors.inkDim }}>{'  (sen)'}</Text>}
        </Metin>
        {getirdi && (
          <Note bold tone="up">
            getirdi
          </Note>
        )}
      </Press>
      {hatirlat && (
        <Chip
          label="Hatırlat"
          spoken={`Hatırlat: ${uye.ad}`}
          tone="up"
          before={<Icon name="logo-whatsapp" size={16} color={colors.up} />}
          onPress={hatirlat}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: 14, paddingVertical: 10, gap: 12 },
  date: { minWidth: 48, alignItems: 'center', borderRadius: 12, borderWidth: 1.5, padding: 4 },
  middle: { flex: 1, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'baseline' },
  state: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 2 },
  open: { paddingHorizontal: 14, paddingBottom: 8, gap: 2 },
  check: { minHeight: 44, paddingVertical: 4 },
});

import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { AltinGunuGrubu, AltinGunuUyesi } from '@/core/goldday/group';
import { hatirlatmaAdresi } from '@/core/goldday/messages';
import { type AltinGunuTuru, guncelMi } from '@/core/goldday/turns';
import { KISA_AYLAR, trBuyuk } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import { Badge, Metin, Note, shared } from '@/goldday/kit';
import { baglantiAc } from '@/platform/links/links';
import { useApp } from '@/shell/state/use-app';
import { Icon } from '@/ui/icon';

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
  const { colors } = useApp();
  const current = guncelMi(t);
  return (
    <View
      style={[
        !ilk && { borderTopWidth: 1, borderTopColor: colors.hair },
        current && { backgroundColor: `${fixed.gold}1a` },
      ]}
    >
      <Pressable
        role="button"
        aria-expanded={acik}
        onPress={ac}
        style={({ pressed }) => [shared.row, styles.head, pressed && shared.pressed]}
      >
        <View style={[styles.date, { borderColor: current ? fixed.gold : colors.hair }]}>
          <Metin size={17} bold color="num" maxFontSizeMultiplier={1.1}>
            {t.tarih.getDate()}
          </Metin>
          <Note size={10} bold maxFontSizeMultiplier={1.1}>
            {trBuyuk(KISA_AYLAR[t.tarih.getMonth()] ?? '')}
          </Note>
        </View>
        <View style={styles.middle}>
          <View style={styles.name}>
            <Metin
              bold
              color={t.durum === 'gecti' ? 'inkDim' : 'ink'}
              numberOfLines={1}
              style={shared.shrink}
            >
              {t.no + 1}. {t.alan.ad}
            </Metin>
            {t.alan.ben && (
              <Metin size={11} bold color="goldDim">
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
      </Pressable>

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
  if (guncelMi(t))
    return (
      <Badge
        text={t.durum === 'bugun' ? 'BUGÜN' : 'SIRADAKİ'}
        ground={fixed.goldBright}
        color={fixed.bordo2}
      />
    );
  const missing = t.getirecekler.length - t.getiren.length;
  return missing > 0 ? (
    <Badge text={`${missing} EKSİK`} ground="down" color="card" />
  ) : (
    <Badge text="✓ TAMAM" ground="up" color="card" />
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
  const { colors } = useApp();
  return (
    <View style={shared.row}>
      <Pressable
        role="checkbox"
        aria-checked={getirdi}
        aria-label={`${uye.ad} getirdi`}
        disabled={salt}
        accessibilityActions={hatirlat && REMIND}
        onAccessibilityAction={({ nativeEvent }) => nativeEvent.actionName === 'hatirlat' && hatirlat?.()}
        onPress={isaretle}
        style={({ pressed }) => [shared.row, shared.fill, styles.check, pressed && shared.pressed]}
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
          <Note bold color="up">
            getirdi
          </Note>
        )}
      </Pressable>
      {hatirlat && (
        <Pressable
          role="button"
          aria-label={`Hatırlat: ${uye.ad}`}
          hitSlop={6}
          onPress={hatirlat}
          style={({ pressed }) => [styles.remind, { borderColor: colors.up }, pressed && shared.pressed]}
        >
          <Icon name="logo-whatsapp" size={16} color={colors.up} />
          <Note bold color="up" maxFontSizeMultiplier={1.15}>
            Hatırlat
          </Note>
        </Pressable>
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
  remind: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    borderRadius: 999,
    borderWidth: 1,
    paddingHorizontal: 10,
  },
});

import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getAdminActivity } from '@/core/api/admin/accounts';
import { fixed } from '@/core/theme';
import { Spinner } from '@/panel/kit/frame/page';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { useLoad } from '@/ui/use-load';
import { islemBasligi, islemZamani, tutulanIslemler, type YoneticiIslemi } from './entries';

const FOLDED = 10;

export function YoneticiGunluguKarti() {
  const { adminToken } = useApp();
  const { value: log, error, reload } = useLoad(adminToken, getAdminActivity);
  const [girislerHaric, setGirislerHaric] = useState(false);
  const [unfolded, setUnfolded] = useState(false);
  const kept = tutulanIslemler(log ?? [], girislerHaric);
  const shown = unfolded ? kept : kept.slice(0, FOLDED);

  return (
    <Card>
      <View style={panelStyles.row}>
        <PanelText role="heading" tone="accent" style={[panelStyles.cardTitle, panelStyles.grow]}>
          Son Yönetici İşlemleri
        </PanelText>
        <TextLink label="↻ Yenile" onPress={reload} />
      </View>
      <Muted>
        Sunucunun işlem günlüğü (uygulama, web yönetimi ve otomatik işler), yeniden eskiye son 50 kayıt. Her
        işlem günlüğe yazılmaz.
      </Muted>
      <View role="radiogroup" style={panelStyles.wrap}>
        <Filter label="Tümü" selected={!girislerHaric} onPress={() => setGirislerHaric(false)} />
        <Filter label="Girişler hariç" selected={girislerHaric} onPress={() => setGirislerHaric(true)} />
      </View>
      {error && <Muted tone="down">{error.message}</Muted>}
      {!log && !error && <Spinner />}
      {log && kept.length === 0 && (
        <Muted tone="inkFaint" style={styles.empty}>
          Kayıt yok.
        </Muted>
      )}
      {shown.map((islem, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: entries have no id, and rows no state
        <Entry key={i} islem={islem} ruled={i > 0} />
      ))}
      {kept.length > FOLDED && (
        <TextLink
          label={unfolded ? 'Daha az göster ▲' : `Tümünü göster (${kept.length}) ▼`}
          onPress={() => setUnfolded(!unfolded)}
          style={styles.fold}
        />
      )}
    </Card>
  );
}

function Filter({ label, selected, onPress }: { label: string; selected: boolean; onPress: () => void }) {
  const { colors } = useApp();
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      hitSlop={4}
      onPress={onPress}
      style={[
        styles.filter,
        selected
          ? { backgroundColor: colors.accent, borderColor: colors.accent }
          : { borderColor: colors.hair },
      ]}
    >
      <PanelText tone={selected ? 'appBg' : 'inkDim'} style={[styles.text, selected && panelStyles.bold]}>
        {label}
      </PanelText>
    </Pressable>
  );
}

function Entry({ islem, ruled }: { islem: YoneticiIslemi; ruled: boolean }) {
  const { colors } = useApp();
  const { uyari, etiket, kim } = islemBasligi(islem);
  return (
    <View accessible style={[styles.entry, ruled && panelStyles.ruled, { borderTopColor: colors.hair }]}>
      <View style={styles.line}>
        <PanelText numberOfLines={1} style={[styles.text, styles.label, uyari && styles.warning]}>
          {etiket}
          <PanelText tone="inkFaint" style={styles.actor}>
            {kim}
          </PanelText>
        </PanelText>
        <PanelText tone="inkFaint" style={styles.time}>
          {islemZamani(islem.date)}
        </PanelText>
      </View>
      {islem.detail !== '' && (
        <PanelText tone="inkDim" style={panelStyles.rowDetail}>
          {islem.detail}
        </PanelText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  filter: {
    minHeight: 36,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 18,
    paddingHorizontal: 13,
  },
  text: { fontSize: 13 },
  empty: { textAlign: 'center' },
  entry: { gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1, fontWeight: '700' },
  warning: { color: fixed.amber },
  actor: { fontWeight: '400' },
  time: { fontSize: 11, fontVariant: ['tabular-nums'] },
  fold: { alignSelf: 'center' },
});

import { StyleSheet, View } from 'react-native';
import { getMe, getMyProducts } from '@/core/api/jeweler';
import { fixed, serif } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Press } from '@/ui/controls/press';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { useLoad } from '@/ui/use-load';
import { type ProfilKapsami, type ProfilMaddesi, profilMaddeleri } from './completeness';

async function readShop(token: string) {
  const count = getMyProducts(token).then(
    ({ products }) => products.length,
    () => null,
  );
  const [{ jeweler }, urunSayisi] = await Promise.all([getMe(token), count]);
  return { profil: jeweler, urunSayisi };
}

export function ProfilTamamlamaKarti({
  git,
  ...kapsam
}: ProfilKapsami & { git: (sekme: ProfilMaddesi['hedef']) => void }) {
  const { jewelerToken } = useApp();
  const { colors } = useTheme();
  const { value } = useLoad(jewelerToken, readShop);
  const maddeler = value?.profil ? profilMaddeleri(value.profil, value.urunSayisi, kapsam) : [];
  if (maddeler.length === 0) return null;

  const eksikler = maddeler.filter(({ tamam }) => !tamam);
  if (eksikler.length === 0)
    return (
      <Card style={[panelStyles.row, { borderColor: colors.up }]}>
        <PanelText aria-hidden tone="up" style={styles.sign}>
          ✓
        </PanelText>
        <Muted style={panelStyles.grow}>
          Profilin eksiksiz — müşteri sana ulaşmak için gereken her şeyi görüyor.
        </Muted>
      </Card>
    );

  const biten = maddeler.length - eksikler.length;
  const yuzde = Math.round((biten * 100) / maddeler.length);
  return (
    <Card>
      <View style={styles.head}>
        <Caption style={panelStyles.grow}>PROFİLİN</Caption>
        <PanelText tone="goldDim" style={styles.percent}>{`%${yuzde}`}</PanelText>
        <PanelText
          tone="inkFaint"
          style={panelStyles.rowDetail}
        >{`${biten}/${maddeler.length} tamam`}</PanelText>
      </View>
      <View aria-hidden style={[styles.track, { backgroundColor: colors.hair }]}>
        <View style={[styles.fill, { width: `${yuzde}%` }]} />
      </View>
      <Muted>{eksikler.length === 1 ? 'Bir adım kaldı:' : `${eksikler.length} eksik var:`}</Muted>
      {eksikler.map(({ k, l, ipucu, hedef }) => (
        <Press
          key={k}
          onPress={() => git(hedef)}
          style={[panelStyles.row, panelStyles.ruled, { borderTopColor: colors.hair }]}
        >
          <View style={[styles.box, { borderColor: colors.inkFaint }]} />
          <View style={panelStyles.grow}>
            <PanelText style={styles.line}>{l}</PanelText>
            <PanelText tone="inkDim" style={panelStyles.rowDetail}>
              {ipucu}
            </PanelText>
          </View>
          <PanelText aria-hidden tone="inkFaint" style={styles.sign}>
            ›
          </PanelText>
        </Press>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  sign: { fontSize: 20, fontWeight: '700' },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  percent: { fontFamily: serif, fontSize: 24, fontWeight: '700' },
  track: { height: 5, borderRadius: 3, overflow: 'hidden' },
  fill: { height: 5, borderRadius: 3, backgroundColor: fixed.gold },
  box: { width: 18, height: 18, borderWidth: 1.5, borderRadius: 5 },
  line: { fontSize: 14, fontWeight: '600' },
});

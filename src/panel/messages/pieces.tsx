// What the message cards share.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { hataMesaji } from '@/panel/kit/errors';
import { Spinner } from '@/panel/kit/frame/page';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { Announced } from '@/ui/accessibility/announced';
import { Card } from '@/ui/card';
import { useTheme } from '@/ui/theme';
import type { Sonuc } from './outcome';

export function SonucSatiri({ sonuc }: { sonuc: Sonuc | null }) {
  if (!sonuc) return null;
  return (
    <Announced text={sonuc.metin}>
      <Muted tone={sonuc.ok ? 'up' : 'down'} style={styles.outcome}>
        {sonuc.ok ? `✓ ${sonuc.metin}` : sonuc.metin}
      </Muted>
    </Announced>
  );
}

/** Shows the warnings that apply; nothing when none does. */
export function UyariKutusu({ uyarilar }: { uyarilar: (string | false)[] }) {
  const shown = uyarilar.filter((text) => text !== false);
  if (shown.length === 0) return null;
  return (
    <Card look="lit" style={styles.warnings}>
      {shown.map((text) => (
        <Muted key={text} tone="ink">
          {text}
        </Muted>
      ))}
    </Card>
  );
}

export function Detail({ children }: { children: ReactNode }) {
  return (
    <PanelText tone="inkDim" style={panelStyles.rowDetail}>
      {children}
    </PanelText>
  );
}

/** A line under a thin rule, with its control at the right. */
export function Satir({ children, control }: { children: ReactNode; control?: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View style={[panelStyles.row, panelStyles.ruled, { borderTopColor: colors.hair }]}>
      <View style={panelStyles.grow}>{children}</View>
      {control}
    </View>
  );
}

export function ListeBasligi(props: { baslik: string; yenile?: () => void; spoken?: string }) {
  const { baslik, yenile, spoken } = props;
  return (
    <Satir control={yenile && <TextLink label="↻ Yenile" spoken={spoken} onPress={yenile} />}>
      <PanelText role="heading" style={styles.listTitle}>
        {baslik}
      </PanelText>
    </Satir>
  );
}

/** What stands above a list's rows, or in their place. */
export function ListeDurumu(props: { rows: unknown[] | undefined; error: Error | null; bos: string }) {
  const { rows, error, bos } = props;
  return (
    <>
      {error && <Muted tone="down">{hataMesaji(error)}</Muted>}
      {!error && !rows && <Spinner />}
      {rows?.length === 0 && <Muted tone="inkFaint">{bos}</Muted>}
    </>
  );
}

const styles = StyleSheet.create({
  outcome: { fontWeight: '600' },
  warnings: { gap: 6, padding: 12 },
  listTitle: { fontSize: 14, fontWeight: '700' },
});

// What the message cards share.
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { hataMesaji } from '@/panel/kit/errors';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Toggle } from '@/ui/controls/toggle';
import type { Sonuc } from './outcome';

export function SonucSatiri({ sonuc }: { sonuc: Sonuc | null }) {
  if (!sonuc) return null;
  return (
    <Muted aria-live="polite" tone={sonuc.ok ? 'up' : 'down'} style={styles.outcome}>
      {sonuc.ok ? `✓ ${sonuc.metin}` : sonuc.metin}
    </Muted>
  );
}

/** Shows the warnings that apply; nothing when none does. */
export function UyariKutusu({ uyarilar }: { uyarilar: (string | false)[] }) {
  const shown = uyarilar.filter((text) => text !== false);
  if (shown.length === 0) return null;
  return (
    <View style={styles.warnings}>
      {shown.map((text) => (
        <Muted key={text} tone="ink">
          {text}
        </Muted>
      ))}
    </View>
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
  const { colors } = useApp();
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
  const { colors } = useApp();
  return (
    <>
      {error && <Muted tone="down">{hataMesaji(error)}</Muted>}
      {!error && !rows && <ActivityIndicator aria-label="Yükleniyor" color={colors.accent} />}
      {rows?.length === 0 && <Muted tone="inkFaint">{bos}</Muted>}
    </>
  );
}

interface AnahtarProps {
  label: string;
  detail: string;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled: boolean;
}

export function AciklamaliAnahtar({ detail, ...toggle }: AnahtarProps) {
  return (
    <View style={panelStyles.row}>
      <View style={panelStyles.grow}>
        <PanelText aria-hidden style={styles.listTitle}>
          {toggle.label}
        </PanelText>
        <Detail>{detail}</Detail>
      </View>
      <Toggle {...toggle} />
    </View>
  );
}

const styles = StyleSheet.create({
  outcome: { fontWeight: '600' },
  warnings: {
    gap: 6,
    borderWidth: 1,
    borderRadius: 12,
    padding: 10,
    borderColor: fixed.gold,
    backgroundColor: `${fixed.gold}1a`,
  },
  listTitle: { fontSize: 14, fontWeight: '700' },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type FiyatSesi, fiyatSesiAyarla, yonetimDurum } from '@/core/api/admin/operations';
import { certain } from '@/core/api/certain';
import { serialQueue } from '@/core/base/async';
import { inForce } from '@/panel/kit/changes/outcome';
import { panelStyles } from '@/panel/kit/styles';
import { ErrorLink, Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Press } from '@/ui/controls/press';
import { useTheme } from '@/ui/theme';
import { useLoad } from '@/ui/use-load';

export const FIYAT_SESLERI = [
  { key: 'varsayilan', label: 'Varsayılan', aciklama: 'Telefonun kendi bildirim sesi' },
  { key: 'gong', label: 'Gong', aciklama: 'Derin, yankılı çan' },
  { key: 'zil', label: 'Zil', aciklama: 'Parlak çift vuruşlu zil' },
] as const;

export function SesAyarKarti() {
  const { adminToken } = useApp();
  const { colors } = useTheme();
  const { value: confirmed, error, loading, reload, set } = useLoad(adminToken, yonetimDurum);
  /** The latest press, until the server has answered it. */
  const [waiting, setWaiting] = useState<{ fiyatSes: FiyatSesi } | null>(null);
  const [enqueue] = useState(serialQueue);
  const secili = (waiting ?? confirmed)?.fiyatSes;

  function sec(fiyatSes: FiyatSesi) {
    if (!adminToken) return;
    const press = { fiyatSes };
    setWaiting(press);
    enqueue(async () => {
      const outcome = await certain({
        send: () => fiyatSesiAyarla(adminToken, fiyatSes),
        read: reload,
        holds: (now) => now.fiyatSes === fiyatSes,
      });
      if (inForce(outcome)) set(press);
      setWaiting((latest) => (latest === press ? null : latest));
    });
  }

  return (
    <Card title="🔊 Fiyat Bildirim Sesi">
      <Muted>
        Fiyat değişim bildirimlerinin sesi tüm kullanıcılar için buradan belirlenir. Gong ve Zil sesleri 1.0.2
        ve sonrası sürümlerde çalar; eski sürümler varsayılan sesi kullanır.
      </Muted>
      {FIYAT_SESLERI.map(({ key, label, aciklama }) => {
        const chosen = key === secili;
        return (
          <Press
            key={key}
            role="radio"
            aria-checked={chosen}
            disabled={!confirmed}
            onPress={() => sec(key)}
            style={[
              panelStyles.row,
              styles.choice,
              chosen
                ? { borderColor: colors.accent, backgroundColor: colors.seciliZemin }
                : { borderColor: colors.hair },
            ]}
          >
            <PanelText aria-hidden>{chosen ? '🔘' : '⚪️'}</PanelText>
            <View style={panelStyles.grow}>
              <PanelText style={[styles.label, chosen && panelStyles.bold]}>{label}</PanelText>
              <PanelText tone="inkFaint" style={panelStyles.rowDetail}>
                {aciklama}
              </PanelText>
            </View>
          </Press>
        );
      })}
      {!confirmed &&
        (error && !loading ? (
          <ErrorLink text="Mevcut ayar okunamadı — tekrar denemek için dokun." onPress={reload} />
        ) : (
          <Muted tone="inkFaint">Mevcut ayar yükleniyor…</Muted>
        ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  choice: { borderWidth: 1, borderRadius: 12, paddingHorizontal: 12, paddingVertical: 10 },
  label: { fontSize: 15 },
});

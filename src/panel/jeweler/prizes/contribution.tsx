import { StyleSheet, View } from 'react-native';
import type { SponsorKampanyasi } from '@/core/invites/campaigns/records';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { GiftCard } from './gift-card';

/** The shop's campaigns whose winners are not chosen yet. */
export function KatkiBilgiKarti({ satirlar }: { satirlar: { k: SponsorKampanyasi; durum: string }[] }) {
  return (
    <GiftCard title="Tavsiye et kampanyası">
      {satirlar.map(({ k, durum }) => (
        <View key={String(k.id)} style={styles.row}>
          <PanelText numberOfLines={2} style={panelStyles.rowTitle}>{`Ödül katkın: ${k.odul}`}</PanelText>
          <Muted numberOfLines={1}>{k.baslik}</Muted>
          <Muted tone="accent">{durum}</Muted>
        </View>
      ))}
      <Muted>
        Kazananlar kampanya bitince sıralamaya göre seçilir. Seçim yapılınca kazananın teslim kodunu buradan
        doğrularsın.
      </Muted>
    </GiftCard>
  );
}

const styles = StyleSheet.create({ row: { gap: 2 } });

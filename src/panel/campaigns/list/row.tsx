import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { kendi } from '@/core/base/readers';
import { durumRenk } from '@/core/invites/campaigns/display';
import type { Kampanya } from '@/core/invites/campaigns/records';
import { KAMPANYA_DURUM_ADLARI } from '@/core/invites/campaigns/tables';
import { fixed } from '@/core/theme';
import { Note } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Chevron, Flow, KucukDugme, Tag } from '../pieces';
import type { HedefDurum } from './questions';
import { termsLine } from './rules';

interface Props {
  k: Kampanya;
  sponsor: string;
  open: boolean;
  busy: boolean;
  onToggle: () => void;
  onEdit: () => void;
  onStatus: (hedef: HedefDurum) => void;
  /** The detail: it exists only while the row is open. */
  children: ReactNode;
}

export function CampaignRow({ k, sponsor, open, busy, onToggle, onEdit, onStatus, children }: Props) {
  const { colors } = useApp();
  const { durum } = k;
  const { zemin, yazi } = durumRenk(durum, colors);
  const leadsTo = (hedef: HedefDurum) => ({ disabled: busy, onPress: () => onStatus(hedef) });
  return (
    <Card look={durum === 'aktif' ? 'gold' : 'plain'}>
      <Pressable
        role="button"
        aria-expanded={open}
        hitSlop={8}
        onPress={onToggle}
        style={({ pressed }) => [styles.head, pressed && panelStyles.dimmed]}
      >
        <View style={styles.titleLine}>
          <PanelText numberOfLines={2} style={[panelStyles.rowTitle, panelStyles.grow]}>
            {k.baslik}
          </PanelText>
          <Tag text={kendi(KAMPANYA_DURUM_ADLARI, durum) ?? durum} color={yazi} ground={zemin} />
          <Chevron open={open} />
        </View>
        <Muted numberOfLines={2}>{`${sponsor} · ${k.odul}`}</Muted>
        <Note>{termsLine(k)}</Note>
      </Pressable>
      {durum !== 'bitti' && (
        <Flow>
          <KucukDugme
            ad="Düzenle"
            ikon="create-outline"
            renk={colors.accent}
            disabled={busy}
            onPress={onEdit}
          />
          {(durum === 'taslak' || durum === 'durduruldu') && (
            <KucukDugme ad="Başlat" ikon="play" renk={colors.up} {...leadsTo('aktif')} />
          )}
          {durum === 'aktif' && (
            <KucukDugme ad="Durdur" ikon="pause" renk={fixed.amber} {...leadsTo('durduruldu')} />
          )}
          {(durum === 'aktif' || durum === 'durduruldu') && (
            <KucukDugme ad="Bitir" ikon="flag-outline" renk={colors.down} {...leadsTo('bitti')} />
          )}
        </Flow>
      )}
      {open && children}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { gap: 4 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});

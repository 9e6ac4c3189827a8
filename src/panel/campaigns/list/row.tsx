import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { kendi } from '@/core/base/readers';
import { durumRenk } from '@/core/invites/campaigns/display';
import type { Kampanya } from '@/core/invites/campaigns/records';
import { KAMPANYA_DURUM_ADLARI } from '@/core/invites/campaigns/tables';
import { fixed } from '@/core/theme';
import { Note } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { Badge } from '@/ui/badge';
import { Card } from '@/ui/card';
import { Press } from '@/ui/controls/press';
import type { Tone } from '@/ui/theme';
import { useTheme } from '@/ui/theme';
import { Chevron, Flow, KucukDugme } from '../pieces';
import type { ControlState } from '../writes';
import type { HedefDurum } from './questions';
import { termsLine } from './rules';

interface Props {
  k: Kampanya;
  sponsor: string;
  open: boolean;
  busy: boolean;
  control: (hedef: HedefDurum) => ControlState;
  onToggle: () => void;
  onEdit: () => void;
  onStatus: (hedef: HedefDurum) => void;
  /** The detail: it exists only while the row is open. */
  children: ReactNode;
}

export function CampaignRow(props: Props) {
  const { k, sponsor, open, busy, control, onToggle, onEdit, onStatus, children } = props;
  const { colors } = useTheme();
  const { durum } = k;
  const { zemin, yazi } = durumRenk(durum, colors);
  const leadsTo = (hedef: HedefDurum) => ({ ...control(hedef), onPress: () => onStatus(hedef) });
  return (
    <Card look={durum === 'aktif' ? 'gold' : 'plain'}>
      <Press aria-expanded={open} hitSlop={8} onPress={onToggle} style={styles.head}>
        <View style={styles.titleLine}>
          <PanelText numberOfLines={2} style={[panelStyles.rowTitle, panelStyles.grow]}>
            {k.baslik}
          </PanelText>
          <Badge
            label={kendi(KAMPANYA_DURUM_ADLARI, durum) ?? durum}
            tone={yazi as Tone}
            ground={zemin as Tone}
          />
          <Chevron open={open} />
        </View>
        <Muted numberOfLines={2}>{`${sponsor} · ${k.odul}`}</Muted>
        <Note>{termsLine(k)}</Note>
      </Press>
      {durum !== 'bitti' && (
        <Flow>
          <KucukDugme ad="Düzenle" ikon="create-outline" renk="accent" disabled={busy} onPress={onEdit} />
          {(durum === 'taslak' || durum === 'durduruldu') && (
            <KucukDugme ad="Başlat" ikon="play" renk="up" {...leadsTo('aktif')} />
          )}
          {durum === 'aktif' && (
            <KucukDugme ad="Durdur" ikon="pause" renk={fixed.amber} {...leadsTo('durduruldu')} />
          )}
          {(durum === 'aktif' || durum === 'durduruldu') && (
            <KucukDugme ad="Bitir" ikon="flag-outline" renk="down" {...leadsTo('bitti')} />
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

import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { DavetDeposu } from '@/core/invites/state';
import type { Palette } from '@/core/theme';
import { Card } from '@/ui/card';
import { RetryButton } from '@/ui/controls/retry-button';
import { Icon, type IconName } from '@/ui/icon';
import { Caption } from '@/ui/text/caption';
import { Waiting } from '@/ui/waiting';
import { shared } from './kit';

interface NoticeProps {
  icon: IconName;
  text: string;
  colors: Palette;
  children?: ReactNode;
}

function Notice({ icon, text, colors, children }: NoticeProps) {
  return (
    <Card style={styles.notice}>
      <Icon name={icon} size={36} color={colors.inkFaint} />
      <Text style={[shared.body, shared.center, { color: colors.inkDim }]}>{text}</Text>
      {children}
    </Card>
  );
}

interface Props {
  erisim: DavetDeposu['erisim'];
  yukleniyor: boolean;
  tekrar: () => void;
  colors: Palette;
}

export const Kapali = ({ colors }: { colors: Palette }) => (
  <Notice icon="pause-circle-outline" text="Davet sistemi şu an kapalı." colors={colors} />
);

/** The screen while the phone holds no invite state. */
export function Durumsuz({ erisim, yukleniyor, tekrar, colors }: Props) {
  if (erisim === 'yok')
    return (
      <Notice
        icon="time-outline"
        text="Davet sistemi çok yakında burada. Biraz sonra yeniden bak."
        colors={colors}
      />
    );
  if (erisim === 'kapali') return <Kapali colors={colors} />;
  if (yukleniyor)
    return <Waiting spoken="Yükleniyor" size="large" color={colors.accent} style={styles.spinner} />;
  return (
    <Notice
      icon="cloud-offline-outline"
      text="Şu an bağlanılamadı. İnternet bağlantını kontrol edip tekrar dene."
      colors={colors}
    >
      <RetryButton busy={false} onPress={tekrar} />
    </Notice>
  );
}

export function NoCampaign({ colors }: { colors: Palette }) {
  return (
    <Card>
      <Caption role="heading">KAMPANYA</Caption>
      <Text style={[shared.body, { color: colors.inkDim }]}>
        Şu an aktif bir kampanya yok. Puan yalnız kampanya sürerken sayılır; davetlerin yine de yukarıdaki
        sayaçta görünür.
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', paddingVertical: 28, paddingHorizontal: 24 },
  spinner: { marginTop: 64 },
});

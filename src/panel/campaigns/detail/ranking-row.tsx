import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { raisedFlags, sayi } from '@/core/invites/campaigns/display';
import type { KampanyaSiralamaSatiri } from '@/core/invites/campaigns/records';
import { fixed } from '@/core/theme';
import { Note } from '@/panel/kit/pieces';
import { Muted, PanelText } from '@/panel/kit/text';
import { Badge } from '@/ui/badge';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { Disc, Flow, KucukDugme } from '../pieces';
import type { ControlState } from '../writes';
import { suspicionLine } from './rules';

interface Props {
  row: KampanyaSiralamaSatiri;
  place: number | null;
  /** It would be preselected as a winner. */
  leads: boolean;
  /** Given while winners are being chosen. */
  ticked: boolean | undefined;
  open: boolean;
  onPress: () => void;
  /** What it opens to. */
  children: ReactNode;
}

export function RankingRow({ row, place, leads, ticked, open, onPress, children }: Props) {
  const { colors } = useTheme();
  const choosing = ticked !== undefined;
  const { kod, takmaAd, takmaAdGizli, diskalifiye } = row;
  return (
    <View style={[styles.frame, { borderTopColor: colors.hair }]}>
      <Press
        role={choosing ? 'checkbox' : 'button'}
        aria-checked={ticked}
        aria-expanded={choosing ? undefined : open}
        onPress={onPress}
        style={styles.head}
      >
        {choosing ? (
          <Icon
            name={ticked ? 'checkbox' : 'square-outline'}
            size={28}
            color={ticked ? fixed.gold : colors.inkFaint}
          />
        ) : (
          <Disc place={place} gold={leads} />
        )}
        <View style={styles.body}>
          <View style={styles.top}>
            <View style={styles.names}>
              <PanelText tone={diskalifiye ? 'inkFaint' : 'ink'} style={styles.code}>
                {kod}
              </PanelText>
              {!!takmaAd && (
                <Muted tone={takmaAdGizli ? 'inkFaint' : 'inkDim'} style={styles.nickname}>
                  <Text style={takmaAdGizli && styles.struck}>{takmaAd}</Text>
                  {takmaAdGizli && ' (gizli)'}
                </Muted>
              )}
              {diskalifiye && <Badge label="DİSKALİFİYE" tone="down" />}
            </View>
            <PanelText
              aria-label={`${sayi(row.puan)} puan`}
              tone={diskalifiye ? 'inkFaint' : 'num'}
              style={styles.points}
            >
              {sayi(row.puan)}
            </PanelText>
          </View>
          <Note>{`${row.yukleyen} yüklendi · ${row.onayli} onaylı · ${row.bekleyen} bekliyor`}</Note>
          <Badges row={row} />
        </View>
      </Press>
      {open && children}
    </View>
  );
}

function Badges({ row: { platform, supheli, azKullanim, hamPuan } }: { row: KampanyaSiralamaSatiri }) {
  const plain = { tone: 'inkDim', ground: 'appBg2' } as const;
  return (
    <Flow gap={4}>
      <Badge {...plain} icon="logo-apple" label={`${platform.ios}`} spoken={`iOS ${platform.ios}`} />
      <Badge
        {...plain}
        icon="logo-android"
        label={`${platform.android}`}
        spoken={`Android ${platform.android}`}
      />
      {raisedFlags(supheli).map(({ k, ad }) => (
        <Badge
          key={k}
          icon="warning"
          tone={fixed.amber}
          label={typeof supheli[k] === 'number' ? `${ad} ${supheli[k]}` : ad}
        />
      ))}
      {azKullanim > 0 && (
        <Badge {...plain} icon="hourglass-outline" label={`Az kullanım ${azKullanim}/${hamPuan}`} />
      )}
    </Flow>
  );
}

interface ActionsProps {
  row: KampanyaSiralamaSatiri;
  control: (name: string) => ControlState;
  onDisqualify: () => void;
  onNickname: () => void;
}

export function RowActions({ row, control, onDisqualify, onNickname }: ActionsProps) {
  const { kod, diskalifiye, takmaAd, takmaAdGizli } = row;
  const suspicion = suspicionLine(row);
  return (
    <>
      {suspicion !== null && <Note>{suspicion}</Note>}
      <Flow>
        <KucukDugme
          ad={diskalifiye ? 'Diskalifiyeyi kaldır' : 'Diskalifiye et'}
          ikon={diskalifiye ? 'refresh' : 'ban'}
          renk={diskalifiye ? 'up' : 'down'}
          {...control(`disqualify ${kod}`)}
          onPress={onDisqualify}
        />
        {!!takmaAd && (
          <KucukDugme
            ad={takmaAdGizli ? 'Takma adı göster' : 'Takma adı gizle'}
            ikon={takmaAdGizli ? 'eye-outline' : 'eye-off-outline'}
            renk="accent"
            {...control(`nickname ${kod}`)}
            onPress={onNickname}
          />
        )}
      </Flow>
    </>
  );
}

const styles = StyleSheet.create({
  frame: { gap: 10, borderTopWidth: 1, paddingTop: 10 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  body: { flex: 1, gap: 4 },
  top: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 8 },
  names: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 2 },
  code: { fontSize: 15, fontWeight: '800', letterSpacing: 1 },
  nickname: { flexShrink: 1 },
  struck: { textDecorationLine: 'line-through' },
  points: { fontSize: 19, fontWeight: '800', fontVariant: ['tabular-nums'] },
});

import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { quietly } from '@/core/base/async';
import { davetMetni } from '@/core/invites/codes';
import type { DavetDurumu } from '@/core/invites/state';
import { sayiYaz } from '@/core/text/numbers';
import { fixed, onBordo } from '@/core/theme';
import { canCopy, copyText } from '@/platform/clipboard';
import { shareText } from '@/platform/one-share';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { Caption } from '@/ui/text/caption';
import { Theme } from '@/ui/theme';
import { BigCode, shared } from './kit';

const COPIED_MS = 2000;

/** The phone's own invite code, and how many came by it. */
export function KodKarti({ durum }: { durum: DavetDurumu }) {
  const { kod, sayac, davetEdildi } = durum;
  const { calistir } = useIslemKilidi();
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Caption role="heading" tone={fixed.goldBright}>
          DAVET KODUN
        </Caption>
        <BigCode name="Davet kodun" code={kod} />
      </View>
      <View style={shared.buttons}>
        <Button
          look="gold"
          icon="share-social"
          label="Paylaş"
          onPress={() => quietly(calistir(() => shareText(davetMetni(kod))))}
          style={shared.grow}
        />
        {canCopy && <CopyButton kod={kod} />}
      </View>
      <View style={[shared.box, styles.counters]}>
        {sayac.yukleyen > 0 ? (
          <Text style={[shared.body, styles.sentence]}>
            {'Senin davetinle '}
            <Count of={sayac.yukleyen} />
            {'\u00a0telefona yüklendi · '}
            <Count of={sayac.onayli} />
            {'\u00a0onaylı · '}
            <Count of={sayac.bekleyen} />
            {'\u00a0bekliyor'}
          </Text>
        ) : (
          <Text style={[shared.body, styles.sentence]}>
            Henüz senin davetinle yükleyen yok. Kodunu paylaş, yükleyenleri burada gör.
          </Text>
        )}
        <Text style={styles.small}>
          Onaylı: arkadaşın kodunu girip uygulamayı sonraki bir gün tekrar açtı.
        </Text>
      </View>
      {davetEdildi && <Text style={styles.small}>Sen de bir arkadaşının davetiyle katıldın.</Text>}
    </Card>
  );
}

const Count = ({ of }: { of: number }) => <Text style={[shared.figures, styles.count]}>{sayiYaz(of)}</Text>;

function CopyButton({ kod }: { kod: string }) {
  const [copied, setCopied] = useState(false);
  useEffect(() => {
    if (!copied) return;
    const timer = setTimeout(() => setCopied(false), COPIED_MS);
    return () => clearTimeout(timer);
  }, [copied]);
  async function copy() {
    if (await copyText(kod)) setCopied(true);
  }
  return (
    <Theme colors={onBordo}>
      <Button
        look="outlined"
        icon={copied ? 'checkmark' : 'copy-outline'}
        label={copied ? 'Kopyalandı' : 'Kopyala'}
        onPress={copy}
        style={styles.copy}
      />
    </Theme>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: fixed.bordo, borderColor: fixed.bordoMid },
  head: { alignItems: 'center', gap: 4, paddingTop: 2 },
  // Wide enough for both of its words: "Paylaş" stays where it is.
  copy: { minWidth: 140 },
  counters: { gap: 6, backgroundColor: fixed.bordo2 },
  sentence: { paddingHorizontal: 3, textAlign: 'center', color: fixed.cream },
  count: { fontWeight: '800', color: fixed.goldBright },
  small: { fontSize: 12, lineHeight: 17, textAlign: 'center', color: fixed.creamDim },
});

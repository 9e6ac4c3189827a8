import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { gunlukOzetAyarla, gunlukOzetDurum } from '@/core/api/admin/operations';
import { certain } from '@/core/api/certain';
import { contains } from '@/core/base/equal';
import { sayiYaz } from '@/core/text/numbers';
import { inForce } from '@/panel/kit/changes/outcome';
import { tarihSaat } from '@/panel/kit/dates';
import { hataMesaji } from '@/panel/kit/errors';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Chip } from '@/ui/controls/chip';
import { Toggle } from '@/ui/controls/toggle';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { useLoad } from '@/ui/use-load';
import { Detail, Satir } from '../pieces';
import { GUNLUK_OZET_GUNLERI, gunAyari, type OzetGunu, withAnswer } from './daily';

export function GunlukOzetKarti() {
  const { adminToken } = useApp();
  const { colors } = useTheme();
  const { value: ayar, error, reload, set } = useLoad(adminToken, gunlukOzetDurum);
  const { mesgul, calistir } = useIslemKilidi('daily push');
  const [pressed, setPressed] = useState('');
  const son = ayar?.sonGonderim;

  const degistir = (control: string, gun: OzetGunu, acik: boolean, saat: string) =>
    calistir(async () => {
      if (!adminToken) return;
      setPressed(control);
      const outcome = await certain({
        send: () => gunlukOzetAyarla(adminToken, gun.tip, acik, saat),
        read: reload,
        holds: (now) => contains(gunAyari(now, gun), { acik, saat }),
      });
      if (outcome.kind === 'done' && outcome.reply) {
        const answer = outcome.reply;
        set((current) => withAnswer(current, answer));
        // The answer may have said nothing of the day.
        if (!contains(gunAyari(withAnswer(ayar, answer), gun), { acik, saat })) await reload();
      }
      inForce(outcome);
    });

  return (
    <Card title="☀️ Günlük Fiyat Özeti">
      <Muted>
        Sabah tek bildirim: güncel 24 ayar, ata ve çeyrek fiyatı. Hafta içi, cumartesi ve pazar ayrı
        ayarlanır. Kullanıcı uygulama Ayarlar'dan kapatabilir. Fiyat akışı durmuşsa (tatil) gönderilmez.
      </Muted>
      {!ayar && !error && <Muted tone="inkFaint">Yükleniyor…</Muted>}
      {!ayar && error && <Muted tone="down">{`Ayar okunamadı: ${hataMesaji(error)}`}</Muted>}
      {ayar &&
        GUNLUK_OZET_GUNLERI.map((gun, i) => {
          const { acik, saat } = gunAyari(ayar, gun);
          return (
            <Fragment key={gun.tip}>
              <View style={[panelStyles.row, i > 0 && panelStyles.ruled, { borderTopColor: colors.hair }]}>
                <View style={panelStyles.grow}>
                  <PanelText style={[panelStyles.rowTitle, styles.figures]}>
                    {gun.ad}{' '}
                    <PanelText tone={acik ? 'goldDim' : 'inkFaint'}>
                      {acik ? `· ${saat}` : '· kapalı'}
                    </PanelText>
                  </PanelText>
                  <PanelText tone="inkFaint" style={panelStyles.rowDetail}>
                    {gun.not}
                  </PanelText>
                </View>
                <Toggle
                  label={gun.ad}
                  value={acik}
                  busy={mesgul && pressed === gun.ad}
                  disabled={mesgul}
                  onChange={(on) => degistir(gun.ad, gun, on, saat)}
                />
              </View>
              {acik && (
                <View role="radiogroup" aria-label={`${gun.ad} saati`} style={panelStyles.wrap}>
                  {gun.saatler.map((time) => {
                    const name = `${gun.ad} ${time}`;
                    return (
                      <Chip
                        key={time}
                        role="radio"
                        look="edge"
                        label={time}
                        spoken={name}
                        selected={time === saat}
                        busy={mesgul && pressed === name}
                        disabled={mesgul}
                        onPress={() => degistir(name, gun, true, time)}
                      />
                    );
                  })}
                </View>
              )}
            </Fragment>
          );
        })}
      {son && (
        <Satir>
          <Caption>SON GÖNDERİM</Caption>
          <Muted tone="ink">{`${tarihSaat(son.zaman, { seconds: true })} · ${sayiYaz(son.adet ?? 0)} cihaz`}</Muted>
          {!!son.metin && <Detail>{son.metin}</Detail>}
        </Satir>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ figures: { fontVariant: ['tabular-nums'] } });

import { useState } from 'react';
import { View } from 'react-native';
import { getAdminJewelers } from '@/core/api/admin/accounts';
import { adminDavetSistemi, adminKampanyaDurum } from '@/core/api/invites';
import { sameId, sponsorAdi } from '@/core/invites/campaigns/display';
import type { Kampanya } from '@/core/invites/campaigns/records';
import { bildir } from '@/panel/kit/dialogs';
import { Spinner } from '@/panel/kit/frame/page';
import { Box, Heading } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { Muted } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { useLoad } from '@/ui/use-load';
import { KampanyaDetay } from './detail/detail';
import { KampanyaFormu } from './form/form';
import { OzetKutulari, SystemBox } from './list/overview';
import { type HedefDurum, statusQuestion, systemQuestion } from './list/questions';
import { CampaignRow } from './list/row';
import { sortCampaigns, sponsorAdaylari } from './list/rules';
import { RetryLine } from './pieces';
import { campaignIn, useCampaigns } from './use-campaigns';
import { ask, useWrites } from './writes';

/** `onEdit`: the form has opened above the list, perhaps out of sight. */
export function KampanyaYonetimKarti({ onEdit }: { onEdit?: () => void }) {
  const { adminToken: token } = useApp();
  const { colors } = useTheme();
  const { list, error, reload, putSystem, putWinners } = useCampaigns(token);
  const uyeler = useLoad(token, getAdminJewelers).value ?? [];
  const [form, setForm] = useState<{ kampanya: Kampanya | null } | null>(null);
  const [openId, setOpenId] = useState<string | null>(null);
  const status = useWrites();
  const system = useWrites();
  if (!token) return null;

  const absent = error?.name === 'OzellikYok';
  const kampanyalar = sortCampaigns(list?.kampanyalar ?? []);
  const aktif = kampanyalar.find(({ durum }) => durum === 'aktif');
  const sistem = list?.davetSistemi ?? null;

  const durumDegistir = (k: Kampanya, hedef: HedefDurum) => {
    if (hedef === 'aktif' && aktif && !sameId(aktif.id, k.id))
      return bildir(
        'Aynı anda tek kampanya',
        `Önce aktif kampanyayı (“${aktif.baslik}”) durdur ya da bitir, sonra bunu başlat.`,
      );
    ask(statusQuestion(k, hedef, sistem), () =>
      status.write(`${k.id} ${hedef}`, {
        send: () => adminKampanyaDurum(token, k.id, hedef),
        reload,
        holds: (now) => campaignIn(now, k.id)?.durum === hedef,
      }),
    );
  };

  const sistemDegistir = (acik: boolean) => {
    if (!sistem || system.busy || acik === sistem.acik) return;
    const send = async () => {
      const { davetSistemi } = await adminDavetSistemi(token, acik);
      if (davetSistemi) putSystem(davetSistemi);
    };
    ask(systemQuestion(acik, aktif), () =>
      system.write('', { send, reload, holds: (now) => now?.davetSistemi?.acik === acik }),
    );
  };

  const kaydedildi = (yeni: boolean) => {
    // Another campaign's form may have been opened while this one was saving.
    setForm((current) => (formKey(current) === formKey(form) ? null : current));
    bildir(
      'Kaydedildi',
      yeni
        ? 'Kampanya taslak olarak kaydedildi. Yayına almak için listede “Başlat”a bas.'
        : 'Değişiklikler kaydedildi.',
    );
  };

  return (
    <>
      <Card title="Kampanya">
        {sistem && !absent && <SystemBox sistem={sistem} busy={system.busy} onChange={sistemDegistir} />}
        <Muted>
          Tavsiye et kampanyası: en çok onaylı davet toplayan kazanır (çekiliş değil). Düzenleyen ve sponsor
          uygulamanın geliştiricisidir; ödülü katkı veren bir üye kuyumcu verir. Aynı anda tek kampanya aktif
          olabilir.
        </Muted>
        {absent && (
          <Box>
            <View style={panelStyles.row}>
              <Icon name="time-outline" size={20} color={colors.inkDim} />
              <Muted style={panelStyles.grow}>
                Sunucu kampanya özelliğini henüz tanımıyor. Sunucu güncellemesi yayına girince bu bölüm
                açılır.
              </Muted>
            </View>
          </Box>
        )}
        {error && !absent && <RetryLine error={error} retry={reload} />}
      </Card>
      {list?.ozet && !absent && <OzetKutulari ozet={list.ozet} />}
      {/* An open form outlives the feature: the reload after its failed save must not take what was typed. */}
      {form && (
        <KampanyaFormu
          key={formKey(form)}
          kampanya={form.kampanya}
          sponsorlar={sponsorAdaylari(uyeler)}
          uyeler={uyeler}
          token={token}
          kampanyalar={kampanyalar}
          kapat={() => setForm(null)}
          kaydedildi={kaydedildi}
          yenile={reload}
        />
      )}
      {!absent && (
        <>
          {!form && <Button icon="add" label="Yeni kampanya" onPress={() => setForm({ kampanya: null })} />}
          <Heading>{list ? `KAMPANYALAR · ${kampanyalar.length}` : 'KAMPANYALAR'}</Heading>
          {!list && !error && <Spinner />}
          {list && kampanyalar.length === 0 && <Muted>Henüz kampanya yok.</Muted>}
          {kampanyalar.map((k) => {
            const id = String(k.id);
            return (
              <CampaignRow
                key={id}
                k={k}
                sponsor={sponsorAdi(k, uyeler)}
                open={id === openId}
                busy={status.busy}
                control={(hedef) => status.control(`${id} ${hedef}`)}
                onToggle={() => setOpenId(id === openId ? null : id)}
                onEdit={() => {
                  setForm({ kampanya: k });
                  onEdit?.();
                }}
                onStatus={(hedef) => durumDegistir(k, hedef)}
              >
                <KampanyaDetay
                  k={k}
                  token={token}
                  yenile={reload}
                  onWinners={(change) => putWinners(id, change)}
                />
              </CampaignRow>
            );
          })}
        </>
      )}
    </>
  );
}

const formKey = (form: { kampanya: Kampanya | null } | null) => form && String(form.kampanya?.id ?? 'yeni');

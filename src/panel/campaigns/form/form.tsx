import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { adminKampanyaKaydet } from '@/core/api/invites';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import type { Kampanya, KampanyaListesi } from '@/core/invites/campaigns/records';
import { bildir } from '@/panel/kit/dialogs';
import { Note } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { TextLink } from '@/panel/kit/text';
import { DIGITS_AND_DOTS } from '@/platform/screen/keyboards';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip, Choices } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { Flow } from '../pieces';
import { campaignNow } from '../use-campaigns';
import { useWrites } from '../writes';
import { Group, WinnerCount } from './controls';
import { gunCoz, gunMetni, lastDayText } from './days';
import {
  checkDraft,
  type Draft,
  deliveryChoices,
  draftOf,
  editedFields,
  isSaved,
  MAX,
  mergedDraft,
} from './draft';
import { SponsorField } from './sponsors';

interface Props {
  /** Null for a new one. */
  kampanya: Kampanya | null;
  sponsorlar: readonly AdminKuyumcuKaydi[];
  uyeler: readonly AdminKuyumcuKaydi[];
  token: string;
  /** Those that exist before the save. */
  kampanyalar: readonly Kampanya[];
  kapat: () => void;
  kaydedildi: (yeni: boolean) => void;
  /** Reloads the list, which tells whether a save that seemed to fail went through. */
  yenile: () => Promise<KampanyaListesi | undefined | null>;
}

const DAY_FIELD = {
  figures: true,
  style: { flex: 1 },
  maxLength: 10,
  keyboardType: DIGITS_AND_DOTS,
  placeholder: 'GG.AA.YYYY',
} as const;

export function KampanyaFormu(props: Props) {
  const { kampanya, sponsorlar, uyeler, token, kampanyalar, kapat, kaydedildi, yenile } = props;
  const [opened] = useState(() => draftOf(kampanya));
  const [draft, setDraft] = useState(opened);
  /** Also what an earlier try has sent, and the admin has changed back since. */
  const edited = useRef(new Set<keyof Draft>());
  const { busy, write } = useWrites();
  const { choices, promised } = deliveryChoices(kampanya);

  const change = (entries: Partial<Draft>) => setDraft((current) => ({ ...current, ...entries }));
  // What was typed while it is being saved would be gone with the form.
  const field = (key: 'baslik' | 'odul' | 'baslangic' | 'bitis' | 'kurallarEk') => ({
    editable: !busy,
    value: draft[key],
    onChangeText: (text: string) => change({ [key]: text }),
  });

  function sureEkle(gun: number) {
    const start = gunCoz(draft.baslangic, false);
    if (start !== null) change({ bitis: lastDayText(start, gun) });
  }

  function kaydet() {
    const checked = checkDraft(draft, kampanya);
    if ('alert' in checked) return bildir(...checked.alert);
    let { body } = checked;
    for (const entry of editedFields(draft, opened)) edited.current.add(entry);
    write('save', {
      send: async () => {
        if (kampanya) {
          const now = await campaignNow(token, kampanya.id);
          const merged = checkDraft(mergedDraft(draft, edited.current, now), now);
          if ('alert' in merged) throw new Error(merged.alert[1]);
          body = merged.body;
        }
        await adminKampanyaKaydet(token, body);
      },
      reload: yenile,
      holds: (now) => isSaved(body, now?.kampanyalar ?? [], kampanyalar),
      done: () => kaydedildi(!kampanya),
    });
  }

  return (
    <Card look="gold" title={kampanya ? 'Kampanyayı düzenle' : 'Yeni kampanya'}>
      <View style={styles.fields}>
        <Field
          label="BAŞLIK"
          aria-label="Başlık"
          placeholder="ör. Ekim davet yarışması"
          maxLength={MAX.baslik}
          {...field('baslik')}
        />
        <Field
          label="ÖDÜL"
          aria-label="Ödül"
          placeholder="ör. 1 adet çeyrek altın"
          maxLength={MAX.odul}
          {...field('odul')}
        />
        <SponsorField
          kampanya={kampanya}
          sponsorlar={sponsorlar}
          uyeler={uyeler}
          chosen={draft.sponsorId}
          disabled={busy}
          onChoose={(sponsorId) => change({ sponsorId })}
        />
        <View style={styles.group}>
          <View style={styles.days}>
            <Field {...DAY_FIELD} label="BAŞLANGIÇ" aria-label="Başlangıç" {...field('baslangic')} />
            <Field {...DAY_FIELD} label="BİTİŞ (DAHİL)" aria-label="Bitiş (dahil)" {...field('bitis')} />
          </View>
          <Flow gap={6}>
            <Chip
              label="Bugün başlasın"
              disabled={busy}
              onPress={() => change({ baslangic: gunMetni(Date.now()) })}
            />
            <View style={styles.lengths}>
              {[7, 14, 30].map((gun) => (
                <Chip key={gun} label={`${gun} gün`} disabled={busy} onPress={() => sureEkle(gun)} />
              ))}
            </View>
          </Flow>
          <Note>Türkiye saatiyle başlangıç gününün 00:00'ı – bitiş gününün 23:59'u.</Note>
        </View>
        <Group label="KAZANAN SAYISI">
          <WinnerCount
            count={draft.kazananSayisi}
            disabled={busy}
            onChange={(kazananSayisi) => change({ kazananSayisi })}
          />
        </Group>
        <Group label="ÖDÜL TESLİM SÜRESİ">
          <Choices
            label="Ödül teslim süresi"
            look="bordo"
            options={choices.map((gun) => ({ key: gun, label: `${gun} gün`, disabled: gun < promised }))}
            value={draft.teslimGun}
            disabled={busy}
            onChange={(teslimGun) => change({ teslimGun })}
          />
          <Note>
            Kazanan ödülü seçimden itibaren bu süre içinde mağazadan almalı; son gün 23:59'da biter (resmî
            kurallarda yazar, sunucu uygular).
            {promised > 0 && ` Kazananlar seçildiği için süre yalnız uzatılabilir (şu an ${promised} gün).`}
          </Note>
        </Group>
        <View style={styles.group}>
          <Field
            multiline
            label="EK KURALLAR (İSTEĞE BAĞLI)"
            aria-label="Ek kurallar"
            placeholder="ör. Ödül hafta içi 10:00–18:00 arasında teslim edilir."
            maxLength={MAX.kurallarEk}
            {...field('kurallarEk')}
          />
          <Note tone="inkFaint" style={styles.counter}>{`${draft.kurallarEk.length}/${MAX.kurallarEk}`}</Note>
          <Note>
            Resmî kuralların temel maddeleri (düzenleyen, katılım şartları, puan, hile, teslim süresi,
            Apple/Google ibaresi) sunucuda tarih ve sayılarla otomatik yazılır; buraya yalnız bu kampanyaya
            özel olanı yaz. Kaydettikten sonra kampanyayı açıp “Uygulamada görünen kurallar”dan kontrol et.
          </Note>
        </View>
        <View style={panelStyles.row}>
          <View style={panelStyles.grow}>
            <Button label="Kaydet" busy={busy} onPress={kaydet} />
          </View>
          <TextLink label="Vazgeç" tone="inkDim" disabled={busy} onPress={kapat} style={styles.cancel} />
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 16 },
  group: { gap: 8 },
  days: { flexDirection: 'row', gap: 8 },
  lengths: { flexDirection: 'row', gap: 6 },
  counter: { marginTop: -4, textAlign: 'right', fontVariant: ['tabular-nums'] },
  cancel: { paddingHorizontal: 12, paddingVertical: 8 },
});

import { StyleSheet, View } from 'react-native';
import { updateJeweler } from '@/core/api/admin/accounts';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { contains } from '@/core/base/equal';
import type { PremiumSira } from '@/core/members/directory-order';
import { trKarsilastir } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import { alone, useRunning } from '@/panel/kit/changes/running';
import { Bold, Box, Heading, Note } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { Muted } from '@/panel/kit/text';
import { Chip } from '@/ui/controls/chip';
import { Toggle } from '@/ui/controls/toggle';
import { allEnded, type Islem, memberOf } from '../changes';
import { kartPaketi, rehberdeMi } from '../status';

interface Props {
  liste: AdminKuyumcuKaydi[];
  islem: Islem;
  token: string;
  seritAcik: boolean;
  esitSira: PremiumSira;
}

const nameOf = ({ id }: AdminKuyumcuKaydi) => `${id} oneCikan`;
const adlar = (uyeler: AdminKuyumcuKaydi[]) => uyeler.map(({ name }) => name).join(', ');

export const oneCikanEtiketi = (value: boolean) => (value ? 'öne çıkarıldı' : 'öne çıkanlardan çıkarıldı');

/** Which premiums the strip shows. */
export function OneCikanSecimi({ liste, islem, token, seritAcik, esitSira }: Props) {
  const running = useRunning();
  const visibleOnes = liste.filter(rehberdeMi);
  const premiumlar = visibleOnes
    .filter((j) => kartPaketi(j) === 'premium')
    .sort((a, b) => trKarsilastir(a.name ?? '', b.name ?? ''));
  // A switch moves at once, and back if the change fails.
  const secili = (j: AdminKuyumcuKaydi) => (running[nameOf(j)] ?? j.oneCikan) === true;
  const unchosen = premiumlar.filter((j) => !secili(j));
  const seciliSayisi = premiumlar.length - unchosen.length;
  const hiddenOnes = visibleOnes.filter((j) => j.oneCikan === true && kartPaketi(j) !== 'premium');
  const tie = esitSira === 'donusumlu' ? 'dönüşümlü' : esitSira === 'karisik' ? 'karışık' : null;

  const change = (uyeler: AdminKuyumcuKaydi[], oneCikan: boolean, etiket: string) =>
    alone(Object.fromEntries(uyeler.map((j) => [nameOf(j), oneCikan])), () =>
      islem(
        etiket,
        () => allEnded(uyeler.map(({ id }) => updateJeweler(token, id, { oneCikan }))),
        (members) => uyeler.every(({ id }) => contains(memberOf(members, id), { oneCikan })),
      ),
    );

  return (
    <Box style={!seritAcik && styles.off}>
      <Heading>{`ŞERİTTE KİMLER · ${seciliSayisi}/${premiumlar.length} PREMIUM`}</Heading>
      {premiumlar.length === 0 && <Note>Rehberde premium üye yok — şeride yalnız premium seçilebilir.</Note>}
      {premiumlar.map((j) => (
        <View key={j.id} style={[panelStyles.row, styles.row]}>
          <Muted tone="ink" numberOfLines={1} style={panelStyles.grow}>
            <Bold color={fixed.starGold}>★</Bold> {j.name}
          </Muted>
          <Note tone={secili(j) ? 'goldDim' : 'inkFaint'}>{secili(j) ? 'Şeritte' : 'Yok'}</Note>
          <Toggle
            label={`${j.name} öne çıkanlar şeridinde`}
            value={secili(j)}
            busy={nameOf(j) in running}
            onChange={(value) => change([j], value, `${j.name} ${oneCikanEtiketi(value)}`)}
          />
        </View>
      ))}
      {premiumlar.length >= 2 && unchosen.length > 0 && (
        <View style={panelStyles.wrap}>
          <Chip
            label="★ Tümünü öne çıkar"
            tone="goldDim"
            disabled={unchosen.some((j) => nameOf(j) in running)}
            onPress={() => change(unchosen, true, `Tüm premiumlar öne çıkarıldı (${adlar(unchosen)})`)}
          />
        </View>
      )}
      {tie !== null && seciliSayisi > 0 && unchosen.length > 0 && (
        <Note
          amber
        >{`⚠ Premiumlar rehberde her gün ${tie} sırayla eşit şanslı; rehberin en üstündeki şeritte yalnız bazılarının olması bu eşitliği bozar.`}</Note>
      )}
      {!seritAcik && <Note>Şerit şu an kapalı — seçimler saklanır.</Note>}
      {hiddenOnes.length > 0 && (
        <Note tone="inkFaint">{`Kayıtta seçili ama premium olmadığı için şeritte görünmeyen: ${adlar(hiddenOnes)} (kartından kaldırılabilir).`}</Note>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({ off: { opacity: 0.75 }, row: { gap: 8, minHeight: 28 } });

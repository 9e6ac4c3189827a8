import { StyleSheet, View } from 'react-native';
import { updateJeweler } from '@/core/api/admin/accounts';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { contains } from '@/core/base/equal';
import { finiteNumber } from '@/core/base/readers';
import { type SiraDegisimi, sabitSiraPlani } from '@/core/members/directory-order';
import { alone, useRunning } from '@/panel/kit/changes/running';
import { Bold, Note } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { useApp } from '@/shell/state/use-app';
import { Chip, type ChipProps } from '@/ui/controls/chip';
import { useTheme } from '@/ui/theme';
import { allEnded, memberOf, stillStands, type UyeProps } from '../changes';
import { kartPaketi, premiumDolmusMu, rehberdeMi } from '../status';
import { useAdmin } from '../use-admin';
import { grupYazi, sabitSiraKayitNotu } from './pin-texts';
import { useKipler } from './use-modes';

/** One for all cards: two steps planned from the same list would give two members one number. */
const STEP = 'sabit sıra';

type Plan = (members: AdminKuyumcuKaydi[]) => SiraDegisimi[];

const planItem = (uye: AdminKuyumcuKaydi) => ({
  id: uye.id,
  name: uye.name,
  sortOrder: finiteNumber(uye.sortOrder),
  paket: kartPaketi(uye),
  gorunur: rehberdeMi(uye),
});

/** Where a member stands in the directory, and its pinned place. `liste` is the whole list, whatever the filter shows. */
export function UyeRehberSirasi(props: UyeProps & { liste: AdminKuyumcuKaydi[]; superadminMi: boolean }) {
  const { j, liste, islem, superadminMi } = props;
  const { shops } = useApp();
  const { colors } = useTheme();
  const { token } = useAdmin();
  const kipler = useKipler();
  const step = useRunning()[STEP];

  const premium = kartPaketi(j) === 'premium';
  const dolmus = premiumDolmusMu(j);
  const etkili = premium ? kipler.premiumSira === 'sabit' : kipler.digerSira === 'alfabetik';
  const sira = finiteNumber(j.sortOrder);
  const bugun = shops.find(({ id }) => id === String(j.id))?.rehberSira ?? null;
  const yerYok =
    j.active === false
      ? ' · şu an rehberde değil'
      : shops.some(({ rehberSira }) => rehberSira !== null)
        ? ''
        : ' (sunucu güncellenince).';

  /** A chip that moves this member, and others with it. */
  function chip(label: string, etiket: string, planOf: Plan, look?: Partial<ChipProps>) {
    const name = `${j.name} ${etiket}`;
    const plan = planOf(liste);
    async function write() {
      await stillStands(token, plan, planOf);
      await allEnded(plan.map(({ id, sortOrder }) => updateJeweler(token, id, { sortOrder })));
    }
    const holds = (members: AdminKuyumcuKaydi[]) =>
      plan.every(({ id, sortOrder }) => contains(memberOf(members, id), { sortOrder }));
    return (
      <Chip
        label={label}
        busy={step === name}
        disabled={step !== undefined || plan.length === 0}
        onPress={() => alone({ [STEP]: name }, () => islem(name, write, holds))}
        {...look}
      />
    );
  }

  const arrow = (yon: 1 | -1) =>
    chip(
      yon < 0 ? '▲' : '▼',
      `rehberde ${yon < 0 ? 'bir üste' : 'bir alta'}`,
      (members) => sabitSiraPlani(members.map(planItem), j.id, yon),
      { spoken: `${j.name} ${yon < 0 ? 'yukarı' : 'aşağı'}`, tone: 'accent', dim: { disabled: 0.35 } },
    );

  return (
    <>
      <Note>
        {`Rehber: ${grupYazi(premium, dolmus, kipler)}`}
        {bugun === null ? yerYok : <Bold color={colors.ink}>{` · bugün ${bugun}.`}</Bold>}
      </Note>
      {sira === null ? (
        etkili &&
        superadminMi &&
        j.active !== false && (
          <View style={panelStyles.wrap}>
            {chip(
              `📌 ${premium ? 'Premium grubunda sabitle' : 'ÜYE grubunda öne sabitle'}`,
              `${premium ? 'premium' : 'ÜYE'} grubunda sabitlendi`,
              (members) => sabitSiraPlani(members.map(planItem), j.id, 'sabitle'),
            )}
          </View>
        )
      ) : (
        <View style={panelStyles.wrap}>
          <Note tone={etkili ? 'inkDim' : 'inkFaint'} style={styles.text}>
            {etkili
              ? `Sabit sıra: ${sira}. Sabitlenmeyenler ardından, ada göre.`
              : `Sabit sıra kaydı: ${sira}. ${sabitSiraKayitNotu(premium, kipler.premiumSira, kipler.digerSira)}`}
          </Note>
          {superadminMi && (
            <View style={panelStyles.wrap}>
              {etkili && arrow(-1)}
              {etkili && arrow(1)}
              {chip('Kaldır', 'sabit sıra kaydı kaldırıldı', () => [{ id: j.id, sortOrder: null }])}
            </View>
          )}
        </View>
      )}
      {dolmus && (
        <Note amber>
          {`Süresi doldu: ÜYE haklarıyla sürüyor. TV panosundaki adı ve logosu kendiliğinden kalktı; dükkâna özel tanıtım videosu (/video/k-${j.id}.mp4) varsa sunucudan kaldırılmalı.`}
          {j.oneCikan === true && ' “Öne çıkan” seçimi saklanır ama şeritte görünmez.'}
        </Note>
      )}
    </>
  );
}

const styles = StyleSheet.create({ text: { flexGrow: 1, flexBasis: 180 } });

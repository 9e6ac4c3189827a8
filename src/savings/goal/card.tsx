import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hesapKurlari } from '@/core/rates/currencies';
import { DOVIZ_ESKI_NOTU } from '@/core/rates/document';
import { fixed, serif } from '@/core/theme';
import { showAlert } from '@/platform/alert';
import { useDoviz } from '@/shell/live/rates-store';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Press } from '@/ui/controls/press';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { Caption } from '@/ui/text/caption';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';
import { ReadFailed } from '../kit/read-failed';
import { layout, Words } from '../kit/texts';
import { useSaved } from '../kit/use-saved';
import { hedefDeposu } from '../stores';
import { dovizVarlikMi } from '../valuation';
import { type BirikimHedefKaydi, hedefIlerlemesi, hedefTaslagi, taslaktanHedef } from './rules';
import { HedefSayfasi } from './sheet';

/** `deger`: what all holdings fetch; null while nobody can say. */
export function BirikimHedefi({ deger }: { deger: number | null }) {
  const saved = useSaved(hedefDeposu);
  const hedef = saved.value;
  const [open, setOpen] = useState(false);
  const [draft, setDraft] = useState(() => hedefTaslagi(null));
  const { mesgul, calistir } = useIslemKilidi();
  // A goal that was not read must not be replaced unseen.
  if (saved.failed) return <ReadFailed saved={saved} />;
  if (hedef === undefined) return <View style={styles.place} />;

  const edit = () => {
    setDraft(hedefTaslagi(hedef));
    setOpen(true);
  };
  const store = (next: BirikimHedefKaydi | null) =>
    calistir(async () => {
      const write = () => (next ? hedefDeposu.write(next) : hedefDeposu.clear()).then(() => next);
      if (await saved.save(write)) setOpen(false);
    });
  const save = () => {
    const next = taslaktanHedef(draft);
    if (next) store(next);
  };
  const remove = () =>
    showAlert(
      'Hedef kaldırılsın mı?',
      hedef?.ad ? `"${hedef.ad}" hedefi bu telefondan silinir.` : 'Birikim hedefin bu telefondan silinir.',
      [
        { text: 'Vazgeç', style: 'cancel' },
        { text: 'Kaldır', style: 'destructive', onPress: () => store(null) },
      ],
    );
  return (
    <>
      {hedef ? <Progress hedef={hedef} deger={deger} onPress={edit} /> : <Invitation onPress={edit} />}
      <HedefSayfasi
        open={open}
        draft={draft}
        saving={mesgul}
        onChange={setDraft}
        onClose={() => setOpen(false)}
        onSave={save}
        onRemove={hedef ? remove : null}
      />
    </>
  );
}

function Invitation({ onPress }: { onPress: () => void }) {
  return (
    <Press
      spoken="Birikim hedefi koy, örneğin düğüne kadar 20 çeyrek"
      onPress={onPress}
      style={[styles.place, styles.invitation]}
    >
      <Words kind="name" tone="accent">
        🎯 Birikim hedefi koy
      </Words>
      <Words kind="note">örn. düğüne kadar 20 çeyrek</Words>
    </Press>
  );
}

function Progress({
  hedef,
  deger,
  onPress,
}: {
  hedef: BirikimHedefKaydi;
  deger: number | null;
  onPress: () => void;
}) {
  const { products } = useApp();
  const { colors } = useTheme();
  const { kurlar, elle, eski } = useDoviz();
  // Manual rates are judged when the rates change, not on a clock.
  const rates = useMemo(() => hesapKurlari(kurlar, elle, Date.now()), [kurlar, elle]);
  const { title, main, status, spoken, share, reached } = hedefIlerlemesi(hedef, deger, products, rates);
  return (
    <Press spoken={spoken} hint="Hedefi düzenler" onPress={onPress}>
      <Card style={layout.stack}>
        <View style={layout.row}>
          <Caption style={layout.fill}>{title}</Caption>
          <Words kind="note" tone="accent" style={styles.edit}>
            Düzenle
          </Words>
        </View>
        <FittingText style={[styles.main, { color: colors.num }]}>{main}</FittingText>
        <View style={[styles.track, { backgroundColor: colors.hair }]}>
          {share !== null && (
            <View
              testID="goal-fill"
              style={[
                styles.track,
                { width: `${Math.max(2, share * 100)}%`, backgroundColor: reached ? colors.up : fixed.gold },
              ]}
            />
          )}
        </View>
        <Words kind="note" tone={reached ? 'up' : 'inkDim'}>
          {status}
        </Words>
        {share !== null && eski && dovizVarlikMi(hedef.kod) && (
          <Words kind="note" tone="goldDim">
            {DOVIZ_ESKI_NOTU}
          </Words>
        )}
      </Card>
    </Press>
  );
}

const styles = StyleSheet.create({
  place: { minHeight: 66 },
  invitation: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    padding: 10,
    borderRadius: 16,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: fixed.gold,
  },
  edit: { fontWeight: '700' },
  main: { fontFamily: serif, fontSize: 20, fontWeight: '700' },
  track: { height: 8, borderRadius: 4 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toggled } from '@/core/base/lists';
import { hataMesaji } from '@/core/invites/campaigns/display';
import { fixed } from '@/core/theme';
import { Spinner } from '@/panel/kit/frame/page';
import { useGrowingCount } from '@/panel/kit/frame/use-growing-count';
import { Box, Heading, Note, SaveRow, Section } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { Announced } from '@/ui/accessibility/announced';
import { Button } from '@/ui/controls/button';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { TouchRest } from '@/ui/touch-rest';
import { useNow } from '@/ui/use-now';
import { DavetliListesi } from '../invitees/list';
import { Chevron } from '../pieces';
import { RankingRow, RowActions } from './ranking-row';
import { isOver, longerPeriods, preselection, withPlaces } from './rules';
import { type DetailProps, useDetail } from './use-detail';
import { PeriodBox, WinnerRow } from './winners';

/** Those who may win, and some more. */
const FIRST = 20;

export function KampanyaDetay(props: DetailProps) {
  const { k, token } = props;
  const detail = useDetail(props);
  const { ranking, control, ticked, setTicked } = detail;
  const chosen = `${ticked?.length ?? 0} seçili · hedef ${k.kazananSayisi}`;
  const { kazananlar } = k;
  const [openKod, setOpenKod] = useState<string | null>(null);
  const now = useNow();

  const rows = ranking.value ?? [];
  const { drawn, end } = useGrowingCount('', rows.length, FIRST);
  const leaders = preselection(rows, k.kazananSayisi);

  return (
    <>
      {!!k.kurallar && <OfficialRules text={k.kurallar} />}
      {kazananlar.length > 0 && !ticked && (
        <Section title="KAZANANLAR · TESLİM PIN'LERİ">
          {kazananlar.some(({ sonTeslim }) => sonTeslim !== undefined) && (
            <PeriodBox
              teslimGun={k.teslimGun}
              choices={longerPeriods(k.teslimGun, kazananlar)}
              open={detail.extending}
              control={control}
              onOpen={detail.setExtending}
              onExtend={detail.extend}
            />
          )}
          {kazananlar.map((kazanan, index) => (
            <WinnerRow
              key={kazanan.kod}
              kazanan={kazanan}
              place={index + 1}
              now={now}
              disqualified={rows.some(({ kod, diskalifiye }) => diskalifiye && kod === kazanan.kod)}
              control={control(`deliver ${kazanan.kod}`)}
              onFlip={() => detail.flipDelivered(kazanan)}
            />
          ))}
        </Section>
      )}
      {ticked ? (
        // It appears where "Kazananları seç" was pressed.
        <TouchRest atFirst since="choosing">
          <Box border={fixed.gold}>
            <Announced text={chosen}>
              <PanelText style={panelStyles.rowTitle}>{chosen}</PanelText>
            </Announced>
            {ticked.length > 0 && <Note>{ticked.join(', ')}</Note>}
            <SaveRow
              label="PIN üret"
              {...control('winners')}
              onSave={detail.saveWinners}
              onCancel={() => setTicked(null)}
            />
          </Box>
        </TouchRest>
      ) : (
        rows.length > 0 &&
        (isOver(k, now) ? (
          <Button
            icon="trophy"
            label={kazananlar.length > 0 ? 'Kazananları yeniden seç' : 'Kazananları seç'}
            busy={detail.choosing}
            onPress={detail.choose}
          />
        ) : (
          <Note>Kazananlar kampanya bitince seçilir.</Note>
        ))
      )}
      <Section>
        <RankingHead count={ranking.value?.length} busy={ranking.loading} onRefresh={ranking.reload} />
        {ranking.error && <Muted tone="down">{hataMesaji(ranking.error)}</Muted>}
        {!ranking.value && !ranking.error && <Spinner />}
        {ranking.value?.length === 0 && <Muted>Bu kampanyada henüz davet yok.</Muted>}
        {withPlaces(rows)
          // New points may have moved the open row down.
          .filter(({ row }, index) => index < drawn || row.kod === openKod)
          .map(({ row, place }) => {
            const { kod } = row;
            return (
              <RankingRow
                key={kod}
                row={row}
                place={place}
                leads={leaders.includes(kod)}
                ticked={ticked?.includes(kod)}
                open={!ticked && kod === openKod}
                onPress={() =>
                  ticked
                    ? setTicked((current) => current && toggled(current, kod))
                    : setOpenKod(kod === openKod ? null : kod)
                }
              >
                <RowActions
                  row={row}
                  control={control}
                  onDisqualify={() => detail.flipDisqualified(row)}
                  onNickname={() => detail.flipNickname(row)}
                />
                <DavetliListesi kod={kod} kampanyaId={k.id} token={token} degisti={detail.reloadBoth} />
              </RankingRow>
            );
          })}
        {end}
      </Section>
    </>
  );
}

function OfficialRules({ text }: { text: string }) {
  const [open, setOpen] = useState(false);
  return (
    <Section>
      <Press aria-expanded={open} hitSlop={12} onPress={() => setOpen(!open)} style={panelStyles.row}>
        <Muted tone="accent" style={[panelStyles.grow, panelStyles.bold]}>
          Uygulamada görünen kurallar
        </Muted>
        <Chevron open={open} />
      </Press>
      {open && <Muted selectable>{text}</Muted>}
    </Section>
  );
}

function RankingHead(props: { count: number | undefined; busy: boolean; onRefresh: () => void }) {
  const { count, busy, onRefresh } = props;
  const { colors } = useTheme();
  return (
    <View style={styles.head}>
      <Heading>{count === undefined ? 'SIRALAMA' : `SIRALAMA · ${count} kod`}</Heading>
      <Press spoken="Sıralamayı yenile" busy={busy} hitSlop={12} onPress={onRefresh}>
        <Icon name="refresh" size={20} color={colors.accent} />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});

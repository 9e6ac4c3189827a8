import { subject } from '../base/subject';
import { faultSwitches, faultToggle, flag, type Switch, toggle } from '../base/switches';
import { refusalFaults, SWITCH_REFUSALS } from '../gold/refusals';
import { DEMO_WARNINGS, PriceSource, SOURCE_NAMES } from '../gold/source';
import { Prices } from '../prices/prices';
import { routes, SOURCE_PATH, THRESHOLD_PATH } from './routes';

function hasSwitches(source: PriceSource): Switch[] {
  const { has } = source;
  const isOld = has.isSilent;
  return [
    { label: 'Has %1 sıçrasın', turn: () => source.jump(0.01) },
    { label: 'Has %1 düşsün', turn: () => source.jump(-0.01) },
    toggle('Bayat has', has.ham !== null && !has.isFresh && !isOld, (on) =>
      on ? has.fallSilent(5) : has.resume(),
    ),
    toggle('Kendi verimiz 15 dakikadan eski', has.ham !== null && isOld, (on) =>
      on ? has.fallSilent(20) : has.resume(),
    ),
    toggle('Has yok', has.ham === null, (on) => (on ? has.lose() : has.resume())),
  ];
}

export const source = subject({
  state: PriceSource,
  routes,
  switches: (state, { faults, use }) => [
    {
      title: 'Fiyat kaynağı',
      switches: [
        ...(['oda', 'kendi', 'manuel'] as const).map((mod) => ({
          label: SOURCE_NAMES[mod],
          on: state.mod === mod,
          turn: () => state.putOnAir(mod),
        })),
        toggle('Oda listesi gelmiyor', !state.chamberList.isArriving, (on) => state.loseChamberList(on)),
        { label: 'Oda listesi bizimkiyle aynı olsun', turn: () => state.matchChamberList() },
      ],
    },
    {
      title: 'Has fiyatı',
      switches: [flag('Piyasa kıpırdamasın', use(Prices), 'still'), ...hasSwitches(state)],
    },
    {
      title: 'Fiyat kaynağının durumu',
      switches: [
        toggle('Fiyat uyarıları', state.warnings.length > 0, (on) => {
          state.warnings = on ? DEMO_WARNINGS : [];
        }),
        ...faultSwitches(faults, SOURCE_PATH, { method: 'GET' }),
      ],
    },
    {
      title: 'Kaynak geçişi',
      switches: [
        ...faultSwitches(faults, SOURCE_PATH, { method: 'POST' }),
        // Once only: the request that answers the question must get through.
        ...refusalFaults(SWITCH_REFUSALS).map(([code, fault]) =>
          faultToggle(`Bir kez ${code}`, faults, SOURCE_PATH, fault, { method: 'POST', nth: 1 }),
        ),
      ],
    },
    { title: 'Has değişim eşiği', switches: faultSwitches(faults, THRESHOLD_PATH) },
  ],
  reset: (state) => state.duzelt(),
  followClock: (state) => state.followClock(),
});

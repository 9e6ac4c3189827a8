import { subject } from '../base/subject';
import { faultSwitches, faultToggle, flag, toggle } from '../base/switches';
import { refusalFaults, SAVE_REFUSALS } from '../gold/refusals';
import { ADMIN_PATH, JEWELER_PATH, routes } from './routes';
import { GoldRules } from './rules';

const BASES = [ADMIN_PATH, JEWELER_PATH];
const under = (path: string) => BASES.map((base) => `${base}/${path}`);

export const goldRules = subject({
  state: GoldRules,
  routes,
  switches: (rules, { faults }) => [
    {
      title: 'Altın fiyat kuralları',
      switches: [
        { label: 'Şimdi odaya eşitle', turn: () => rules.equalise() },
        toggle('Yeni düzene geçilmedi', !rules.book.kural, (on) => (on ? rules.unmigrate() : rules.duzelt())),
        flag('Geçişe izin var', rules, 'mayMigrate'),
        toggle('Kayıtlı kural geçersiz', rules.book.damage === 'gecersiz', (on) =>
          rules.damage(on ? 'gecersiz' : null),
        ),
        toggle('Kayıtlı kural okunmuyor', rules.book.damage === 'okunmaz', (on) =>
          rules.damage(on ? 'okunmaz' : null),
        ),
        flag('Önizleme bir lira farklı', rules, 'previewOff'),
        faultToggle('Eski sunucu: altın ayarı yok', faults, [...BASES, ...under('')], {
          tur: 'durum',
          durum: 404,
        }),
      ],
    },
    { title: 'Altın ayarı: durum', switches: faultSwitches(faults, BASES, { method: 'GET' }) },
    { title: 'Altın ayarı: önizleme', switches: faultSwitches(faults, under('onizle')) },
    {
      title: 'Altın ayarı: kayıt ve geri alma',
      switches: faultSwitches(faults, [...BASES, ...under('geri-al')], {
        method: 'POST',
        more: refusalFaults(SAVE_REFUSALS),
      }),
    },
  ],
  reset: (rules) => rules.duzelt(),
  followClock: (rules) => rules.followClock(),
});

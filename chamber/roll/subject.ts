import { subject } from '../base/subject';
import { faultSwitches, faultToggle } from '../base/switches';
import { rollRoutes } from './routes';

const REFUSED = { tur: 'durum', durum: 409, mesaj: 'Bu üye şu an değiştirilemiyor.' } as const;

/** The roll of members, as the admin keeps it. */
export const roll = subject({
  routes: rollRoutes,
  switches: (_, { faults }) => [
    {
      title: 'Üye değişiklikleri',
      switches: [
        faultToggle(
          'Çınaraltı Altın’ın değişiklikleri reddedilir',
          faults,
          ['/api/admin/jewelers/2', '/api/admin/jewelers/2/renew'],
          REFUSED,
        ),
        ...faultSwitches(faults, ['/api/admin/jewelers/:id', '/api/admin/jewelers/:id/renew'], {
          method: 'PUT',
        }),
      ],
    },
  ],
});

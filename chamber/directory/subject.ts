/*
 * Puts the directory's layout at hand for trying out: switches for the featured strip, faults and
 * orders, and a form for the number of shops. What is lit is read from `ChamberInfo` and
 * `Directory` whenever the switches are asked for; presses that change the layout go to
 * `Directory`, which works out the places and publishes them.
 */
import { sayiOku } from '@/core/base/readers';
import {
  DIGER_SIRA_ADI,
  DIGER_SIRALARI,
  PREMIUM_SIRA_ADI,
  PREMIUM_SIRALARI,
} from '@/core/members/directory-order';
import { subject } from '../base/subject';
import { failingDocument, faultSwitches, toggle } from '../base/switches';
import { ChamberInfo } from '../info/info';
import { Directory } from './directory';

export const directory = subject({
  state: Directory,
  // Places can depend on the day, so a moved clock has to renew them; nothing happens while the
  // phones order by themselves.
  followClock: (state) => state.followPlaces(),
  reset: (state) => state.reset(),
  switches(state, { use, documents, faults }) {
    const info = use(ChamberInfo);
    const orders = info.get('paketOzet');
    return [
      {
        title: 'Rehber',
        switches: [
          toggle('Öne çıkanlar kapalı', info.get('mobil').oneCikanSerit === false, (off) =>
            state.showFeatured(!off),
          ),
          failingDocument(documents, 'app/rehber'),
          ...faultSwitches(faults, '/api/jewelers'),
        ],
        forms: [
          {
            label: 'Rehberi bu boya getir',
            fields: [{ name: 'adet', label: 'Kuyumcu sayısı' }],
            // A null from `sayiOku` becomes undefined, which restores the demo's own shops; 0
            // passes through `??` and empties the directory.
            submit: ({ adet }) => state.resize(sayiOku(adet) ?? undefined),
          },
        ],
      },
      {
        title: 'Rehber sırası',
        switches: [
          ...PREMIUM_SIRALARI.map((premiumSira) => ({
            label: `Premium: ${PREMIUM_SIRA_ADI[premiumSira]}`,
            on: orders.premiumSira === premiumSira,
            turn: () => state.order({ premiumSira }),
          })),
          ...DIGER_SIRALARI.map((digerSira) => ({
            label: `Diğerleri: ${DIGER_SIRA_ADI[digerSira]}`,
            on: orders.digerSira === digerSira,
            turn: () => state.order({ digerSira }),
          })),
          toggle('Sırayı sunucu versin (rehberSira)', state.placesByServer, (on) => state.givePlaces(on)),
        ],
      },
    ];
  },
});

import type { DigerSira, PremiumSira } from '@/core/members/directory-order';
import { digerSiraCoz, premiumSiraCoz } from '@/core/members/directory-order';
import {
  ALANLAR,
  type Paket,
  type PaketAyari,
  sinirDustuMu,
  uygulananSayi,
  VARSAYILAN,
} from '@/core/members/packages';
import type { Ground } from '../base/ground';
import { Directory } from '../directory/directory';
import { ChamberInfo } from '../info/info';
import { adminJeweler } from '../members/admin-view';
import { Members } from '../members/members';

export type Settings = PaketAyari & { premiumSira: PremiumSira; digerSira: DigerSira };

const PREVIEWED = 5;

/** The packages' limits and the directory's orders, as the admin sets them. */
export class PackageSettings {
  /** Knows only the first two premium orders, and no switch for the featured strip. */
  older = false;
  #lastChange: { zaman: string; kim: string } | undefined;
  readonly #ground: Ground;

  constructor(ground: Ground) {
    this.#ground = ground;
  }

  playOlder(on: boolean) {
    this.older = on;
    this.#ground.use(ChamberInfo).change('mobil', { oneCikanSerit: on ? undefined : true });
  }

  current(): Settings {
    const { use } = this.#ground;
    const orders = use(ChamberInfo).get('paketOzet');
    return {
      ...use(Members).packageLimits,
      premiumSira: premiumSiraCoz(orders),
      digerSira: digerSiraCoz(orders),
    };
  }

  save({ standart, premium, ...orders }: Settings, kim: string) {
    const { use, now } = this.#ground;
    use(Members).packageLimits = { standart, premium };
    use(Directory).order(orders);
    use(Directory).publish();
    this.#lastChange = { zaman: new Date(now()).toISOString(), kim };
  }

  /** The answer to the admin, as it is or as it would be. */
  view(settings = this.current()) {
    const { use, now } = this.#ground;
    const [members, directory] = [use(Members), use(Directory)];
    const places = directory.places(settings);
    const listed = members
      .listed()
      .sort((a, b) => (places.get(String(a.id)) ?? 0) - (places.get(String(b.id)) ?? 0));
    const group = (paket: Paket) => listed.filter((jeweler) => members.tierOf(jeweler) === paket);
    const preview = (paket: Paket, order: string) =>
      group(paket).map((jeweler) => ({
        ad: jeweler.name,
        takipci: order === 'takipci' ? directory.followersOf(jeweler) : undefined,
      }));
    return {
      ayar: { ...settings, ...(this.older && { digerSira: undefined }) },
      varsayilan: VARSAYILAN,
      uyeSayisi: { premium: group('premium').length, standart: group('standart').length },
      guncelleme: this.#lastChange,
      premiumSirasi: preview('premium', settings.premiumSira),
      ...(!this.older && {
        uyeSirasi: preview('standart', settings.digerSira).slice(0, PREVIEWED),
        // Here the followers are counted at every change.
        takipciAlindi: new Date(now()).toISOString(),
      }),
    };
  }

  /** Every limit of every member that these would lower; those in use beyond the new limit come first. */
  affected(limits: PaketAyari) {
    const members = this.#ground.use(Members);
    const rows = members.jewelers
      .filter(({ rehberdeGizli }) => !rehberdeGizli)
      .flatMap((jeweler) =>
        ALANLAR.flatMap((alan) => {
          const [eski, yeni] = [members.limitOf(jeweler, alan), members.limitOf(jeweler, alan, limits)];
          if (!sinirDustuMu(eski, yeni)) return [];
          const used = adminJeweler(this.#ground, jeweler).paketDurum?.kullanim;
          const kullanim = used?.[alan === 'hikayeGunluk' ? 'hikaye24s' : alan] ?? 0;
          return {
            id: jeweler.id,
            ad: jeweler.name,
            paket: members.tierOf(jeweler),
            alan,
            eski,
            yeni,
            kullanim,
            asim: kullanim > uygulananSayi(yeni, alan),
          };
        }),
      );
    return rows.sort((a, b) => Number(b.asim) - Number(a.asim));
  }
}

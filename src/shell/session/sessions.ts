// Who is logged in on this phone, and what follows from it: the role, the device's jeweler mark, the reminders.
import { AppState } from 'react-native';
import { adminCikis } from '@/core/api/admin/accounts';
import { setOturumDustuHandler } from '@/core/api/client';
import { quietly, serialQueue } from '@/core/base/async';
import { keepIfEqual } from '@/core/base/equal';
import { filledText } from '@/core/base/readers';
import { bosOturumVerisi, degismisVeri, girisleriEkle, type OturumVerisi } from '@/core/session/record';
import { unreadData } from '@/core/session/restore';
import {
  acikOturumSayisi,
  cikis,
  cikisOnayiGecerliMi,
  etkinJetonYenile,
  etkinJewelerGuncelle,
  etkinKuyumcu,
  girisEkle,
  hesabaGec,
  hesapKaldir,
  hesapSatirlari,
  jetonCikisi,
  jetonDustu,
  jetonYenile,
  jewelerGuncelle,
  KUYUMCU_HESAP_EN_COK,
  kullanilanOturumJetonu,
  kuyumcuAdi,
  type OturumGecisi,
  panelAnahtari,
  vekaletBaslat,
} from '@/core/session/sessions';
import { showAlert } from '@/platform/alert';
import type { AppPart } from '@/shell/state/app-part';
import type { AppDegerleri, AppEylemleri, AppStore } from '@/shell/state/app-state';
import { oturumKaydet, oturumYukle } from './storage';

type OturumEylemleri = Pick<
  AppEylemleri,
  | 'setRole'
  | 'setJeweler'
  | 'setJewelerToken'
  | 'kuyumcuGiris'
  | 'vekaletenGir'
  | 'kuyumcuHesabinaGec'
  | 'kuyumcuHesabiKaldir'
  | 'setAdminInfo'
  | 'setAdminToken'
  | 'cikisYap'
  | 'jetonunOturumunuKapat'
  | 'hesapDegistir'
>;

const WARNING_EVERY_MS = 5000;

/** The fields of the app state that follow from the sessions. */
function fields({ role, kuyumcu, adminInfo, adminToken }: OturumVerisi) {
  const { jeton, jeweler, vekil } = etkinKuyumcu(kuyumcu);
  const yonetimHesabi = jeweler?.rehberdeGizli === true;
  return {
    role,
    jeweler,
    jewelerToken: jeton,
    vekil: vekil?.ad ?? null,
    yonetimHesabi,
    kuyumcuMu: role === 'kuyumcu' && jeton !== null && !yonetimHesabi,
    kuyumcuHesaplari: hesapSatirlari(kuyumcu),
    kuyumcuHesapSiniri: KUYUMCU_HESAP_EN_COK,
    kuyumcuPanelAnahtari: panelAnahtari(kuyumcu),
    acikOturumSayisi: acikOturumSayisi(kuyumcu, !!adminToken),
    adminInfo,
    adminToken,
    cikisJetonu: kullanilanOturumJetonu(kuyumcu, role, adminToken),
  } satisfies Partial<AppDegerleri>;
}

async function fiyatBildiriminiKapat(): Promise<void> {
  const { bildirimAyarOku } = await import('@/shell/notifications/settings');
  if (!(await bildirimAyarOku()).fiyat) return;
  const { bildirimAyarDegistir } = await import('@/shell/notifications/push');
  await bildirimAyarDegistir('fiyat', false);
}

/**
 * Runs the work whenever one of the values is another than the last time, after the work of the last time. Its
 * failure is nobody's business.
 */
function whenChanged() {
  const inOrder = serialQueue();
  let eski: unknown[] | null = null;
  return (values: unknown[], is: () => Promise<unknown>) => {
    if (eski && values.every((deger, i) => Object.is(deger, eski?.[i]))) return;
    eski = values;
    quietly(inOrder(is));
  };
}

/** Android can close the screens while a login is under way, and build new ones. These take over what it saves. */
let loadAgain = async (): Promise<void> => undefined;

export function sessions(store: AppStore): AppPart<OturumEylemleri> {
  /** The one truth; every action works on it as it is at that moment. */
  let d = bosOturumVerisi;
  let started = false;
  let closed = false;
  /** The state as the last load gave it, to tell whether anything has happened since. */
  let loaded: OturumVerisi | null = null;
  let sonUyari = Number.NEGATIVE_INFINITY;
  const whenMarkChanges = whenChanged();
  const whenMembershipChanges = whenChanged();
  const whenWeeklyChanges = whenChanged();
  let lastReminded: string | null = null;

  function consequences(): void {
    const { role, jewelerToken, yonetimHesabi, vekil, kuyumcuPanelAnahtari } = store.get();
    const rapor = role === 'kuyumcu' && !yonetimHesabi;
    whenWeeklyChanges([rapor], async () => {
      const { haftalikRaporKur, haftalikRaporKaldir } = await import('@/shell/notifications/reminders');
      await (rapor ? haftalikRaporKur() : haftalikRaporKaldir());
    });
    // An account that could not be read is no account that is gone.
    if (!loaded || (!jewelerToken && d.okunamayan?.hesaplar.length)) return;
    const isaretli = jewelerToken !== null && vekil === null && !yonetimHesabi;
    whenMarkChanges([jewelerToken, vekil, yonetimHesabi], async () => {
      const { kuyumcuIsaretle } = await import('@/shell/notifications/push');
      await kuyumcuIsaretle(isaretli, isaretli ? jewelerToken : null);
    });
    // The reminders speak of one shop's membership. Its panel plans them, and those of the next shop in use.
    const remindedOf = jewelerToken !== null && vekil === null ? kuyumcuPanelAnahtari : null;
    whenMembershipChanges([remindedOf], async () => {
      const same = remindedOf !== null && (lastReminded ?? remindedOf) === remindedOf;
      lastReminded = remindedOf;
      if (!same) await (await import('@/shell/notifications/reminders')).uyelikHatirlatmaKaldir();
    });
  }

  function reflect(): void {
    const yeni = fields(d);
    const kuyumcuHesaplari = keepIfEqual(store.get().kuyumcuHesaplari, yeni.kuyumcuHesaplari);
    store.patch({ ...yeni, kuyumcuHesaplari, oturumYuklendi: loaded !== null });
    consequences();
    if (loaded) quietly(oturumKaydet(d).then(() => (closed ? loadAgain() : undefined)));
  }

  function degistir(changed: Partial<OturumVerisi>): void {
    const yeni = degismisVeri({ ...d, ...changed }, d);
    if ((Object.keys(yeni) as (keyof OturumVerisi)[]).every((alan) => Object.is(yeni[alan], d[alan]))) return;
    d = yeni;
    reflect();
  }

  async function yukle(): Promise<void> {
    const once = d;
    const okunan = await oturumYukle().catch(() => unreadData);
    if (d === once) d = okunan;
    // Somebody logged in while the store was still being read.
    else if (!loaded) d = girisleriEkle(okunan, d);
    else return;
    loaded = d;
    reflect();
  }

  const kapaliAdmin = (): Partial<OturumVerisi> => ({
    adminInfo: null,
    adminToken: null,
    okunamayan: d.okunamayan && { ...d.okunamayan, admin: false },
  });

  function gec(gecis: OturumGecisi, changed: Partial<OturumVerisi> = {}): void {
    degistir({ ...(gecis.adminKapat && kapaliAdmin()), ...changed, kuyumcu: gecis.d, role: gecis.rol });
    if (gecis.tam) quietly(fiyatBildiriminiKapat());
  }

  /** The server has ended this token's session. */
  function oturumDustu(jeton: string): void {
    const revocation = jetonDustu(d.kuyumcu, d.role, d.adminToken, jeton);
    if (!revocation) return;
    const hesap = d.kuyumcu.hesaplar.find((candidate) => candidate.jeton === jeton);
    const ad = revocation.tur === 'hesap' && filledText(hesap?.jeweler?.name)?.trim();
    gec(revocation);
    const gecen = Date.now() - sonUyari;
    // A clock that was set back must not silence the alert for long.
    if (gecen >= 0 && gecen < WARNING_EVERY_MS) return;
    sonUyari = Date.now();
    showAlert(
      'Oturum süresi doldu',
      revocation.digerAcik
        ? `Güvenlik için süresi dolan hesaptan${ad ? ` (${ad})` : ''} çıkış yapıldı; diğer hesabınla devam ediyorsun.`
        : 'Güvenlik için çıkış yapıldı. Lütfen tekrar giriş yap.',
      [{ text: 'Tamam' }],
    );
  }

  return {
    actions: {
      setRole: (role) => degistir({ role }),
      setAdminInfo: (adminInfo) => degistir({ adminInfo }),
      setAdminToken(adminToken, eski) {
        if (eski === undefined || eski === d.adminToken) degistir({ adminToken: adminToken || null });
      },

      kuyumcuGiris(jeton, profil) {
        const sinir = KUYUMCU_HESAP_EN_COK;
        const { d: kuyumcu, sonuc } = girisEkle(d.kuyumcu, jeton, profil, sinir, d.okunamayan?.hesaplar);
        if (sonuc === 'eklendi' || sonuc === 'guncellendi') degistir({ kuyumcu, role: 'kuyumcu' });
        return sonuc;
      },

      vekaletenGir: (jeton, profil) =>
        degistir({ kuyumcu: vekaletBaslat(d.kuyumcu, jeton, profil, kuyumcuAdi(profil)), role: 'kuyumcu' }),

      kuyumcuHesabinaGec(yuva) {
        const kuyumcu = hesabaGec(d.kuyumcu, yuva);
        if (kuyumcu !== d.kuyumcu) degistir({ kuyumcu, role: 'kuyumcu' });
      },

      kuyumcuHesabiKaldir: (yuva) => gec(hesapKaldir(d.kuyumcu, d.role, !!d.adminToken, yuva)),

      setJeweler: (profil, jeton) =>
        degistir({
          // Panels hand in the same profile at every visit.
          kuyumcu: keepIfEqual(
            d.kuyumcu,
            jeton === undefined
              ? etkinJewelerGuncelle(d.kuyumcu, profil)
              : jewelerGuncelle(d.kuyumcu, jeton, profil),
          ),
        }),

      setJewelerToken(yeni, eski) {
        if (!yeni) return;
        degistir({
          kuyumcu:
            eski === undefined ? etkinJetonYenile(d.kuyumcu, yeni) : jetonYenile(d.kuyumcu, eski, yeni),
        });
      },

      cikisYap(hepsi = false, confirmedToken) {
        const { kuyumcu, role, adminToken } = d;
        const alreadyAsked = !hepsi && confirmedToken !== undefined;
        if (alreadyAsked && !cikisOnayiGecerliMi(kuyumcu, role, adminToken, confirmedToken)) return false;
        const gecis = cikis(kuyumcu, role, !!adminToken, hepsi);
        // Also what could not be read is logged out, when it is meant.
        gec(gecis, hepsi || role === null ? bosOturumVerisi : role === 'admin' ? kapaliAdmin() : {});
        if (gecis.adminKapat && adminToken) quietly(adminCikis(adminToken));
        return true;
      },

      jetonunOturumunuKapat(jeton) {
        const gecis = jetonCikisi(d.kuyumcu, d.role, d.adminToken, jeton);
        if (gecis) gec(gecis);
      },

      hesapDegistir() {
        if (d.role === 'kuyumcu' && d.adminToken) degistir({ role: 'admin' });
        else if (d.role === 'admin' && etkinKuyumcu(d.kuyumcu).jeton) degistir({ role: 'kuyumcu' });
      },
    },

    start() {
      setOturumDustuHandler(oturumDustu);
      if (!started) quietly(yukle());
      started = true;
      closed = false;
      loadAgain = async () => {
        if (!closed && d === loaded) await yukle();
      };
      // A phone that is still locked gives no tokens. Once it is in use, they can be read.
      const listening = AppState.addEventListener('change', (durum) => {
        if (durum === 'active' && d.okunamayan) quietly(loadAgain());
      });
      return () => {
        closed = true;
        setOturumDustuHandler(null);
        listening.remove();
      };
    },
  };
}

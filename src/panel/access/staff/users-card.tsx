import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { certain } from '@/core/api/certain';
import type { AltHesapListesi, CalisanIzinleri, KimlikBilgisi } from '@/core/api/records';
import { GELISTIRICI_TEL } from '@/core/settings';
import { withStop } from '@/core/text/joined';
import { explained, inForce } from '@/panel/kit/changes/outcome';
import { bildir, olmadi, onayIste } from '@/panel/kit/dialogs';
import { hataMesaji } from '@/panel/kit/errors';
import { panelStyles } from '@/panel/kit/styles';
import { ErrorLink, Muted, PanelText, TextLink } from '@/panel/kit/text';
import { whatsappAc } from '@/platform/links/links';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { useActionLocks, useIslemKilidi } from '@/ui/controls/use-action-lock';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { useLoad } from '@/ui/use-load';
import { kimlikGoster } from '../credentials/show';
import { calisanIzinCipleri } from '../permissions';
import { izinSorusu } from './texts';

type User = NonNullable<AltHesapListesi['users']>[number];

interface Props {
  title: string;
  aciklama: string;
  fetchList: () => Promise<AltHesapListesi>;
  add: () => Promise<KimlikBilgisi>;
  remove: (id: number) => Promise<unknown>;
  resetPassword?: (id: number) => Promise<KimlikBilgisi>;
  izinDegistir?: (id: number, izin: CalisanIzinleri) => Promise<unknown>;
  dovizYetkisi?: boolean;
  kapaliMakasYetkisi?: boolean;
  gizli?: boolean;
  /** Ends the message that carries a new login's password. */
  ekMesaj: string;
  /** Shown at the limit; `kapali` where that is 0. */
  doluIletisi?: { dolu: string; kapali: string };
}

const DEFAULT_LIMIT = 5;

const askForMore = () =>
  whatsappAc(
    GELISTIRICI_TEL,
    GELISTIRICI_TEL,
    'Merhaba, çalışan hesabı sınırımın artırılması hakkında bilgi almak istiyorum.',
  );

/** The further logins under one account: a shop's employees, or the admin's team. */
export function KullaniciYonetimKarti(props: Props) {
  const { title, aciklama, fetchList, add, remove, resetPassword, izinDegistir, doluIletisi } = props;
  const { colors } = useTheme();
  /** Whose passwords were shown here, until a list has them too. */
  const made = useRef(new Set<string>());
  async function readList() {
    const now = await fetchList();
    for (const { username } of now.users ?? []) made.current.delete(username);
    return now;
  }
  const { value: list, error, loading, reload, set } = useLoad('users', readList);
  const { mesgul, calistir } = useIslemKilidi('new employee');
  const { running, run } = useActionLocks<string>();
  /** The last create got no answer: it may have made somebody whom the list doesn't show yet. */
  const unanswered = useRef(false);
  const users = list?.users?.filter(({ main }) => main !== true) ?? [];
  const limit = list?.limit ?? DEFAULT_LIMIT;
  const full = users.length >= limit;

  /** `holds` tells from the list whether a write that got no answer went through; left out where it can't. */
  async function write<T>(send: () => Promise<T>, holds?: (users: User[]) => boolean) {
    const outcome = await certain({
      send,
      read: readList,
      holds: holds && (({ users: now = [] }: AltHesapListesi) => holds(now)),
    });
    if (outcome.now) set(outcome.now);
    return { ...outcome, done: inForce(outcome, outcome.now !== null) };
  }

  async function change(...args: Parameters<typeof write>) {
    const { now } = await write(...args);
    // After a refusal too: somebody else may have changed the list.
    if (!now) await reload();
  }

  const tellWithoutPassword = () =>
    bildir(
      'Kullanıcı oluşturuldu',
      `Şifresi ekrana gelmedi. ${resetPassword ? '“Şifre Sıfırla” ile yeni bir şifre al.' : 'Hesabı silip yeniden ekle.'}`,
    );

  async function create() {
    const shown = list && new Set(list.users?.map(({ id }) => id));
    const unlisted = new Set(made.current);
    const isNew = ({ id, username }: User) => !shown?.has(id) && !unlisted.has(username);
    const hasNew = shown && ((now: User[] = []) => now.some(isNew));
    if (unanswered.current) {
      const now = await readList();
      set(now);
      unanswered.current = false;
      // No list was ever read before: the one that shows now is the user's to judge.
      if (!hasNew) return void inForce({ kind: 'unknown', error: null, now }, true);
      // Another one would be one too many.
      if (hasNew(now.users)) return tellWithoutPassword();
    }
    const outcome = await write(add, hasNew);
    unanswered.current = outcome.kind === 'unknown';
    if (!outcome.done) return;
    if (outcome.kind === 'done' && outcome.reply) {
      made.current.add(outcome.reply.username);
      void reload();
      return kimlikGoster('Kullanıcı oluşturuldu ✓', outcome.reply, { ekMesaj: props.ekMesaj });
    }
    tellWithoutPassword();
  }

  const reset = async ({ id, username }: User) =>
    resetPassword?.(id).then(
      (kimlik) => kimlikGoster('Şifre sıfırlandı ✓', kimlik),
      explained(
        `"${username}" hesabının şifresi değişmiş olabilir. Yeni şifreyi görmek için yeniden sıfırla.`,
      ),
    );

  const askToRemove = ({ id, username }: User) =>
    onayIste(
      'Hesabı sil?',
      `"${username}" artık giriş yapamayacak.`,
      'Sil',
      () =>
        run(`sil ${id}`, () =>
          change(
            () => remove(id),
            (now) => !now.some((user) => user.id === id),
          ),
        ),
      true,
    );

  const askToReset = (user: User) =>
    onayIste(
      'Şifre sıfırlansın mı?',
      `"${user.username}" için yeni şifre üretilecek; eski şifre ve açık oturumları hemen kapanır.`,
      'Sıfırla',
      () => run(`sifre ${user.id}`, () => reset(user)),
    );

  function turn({ id, username }: User, izin: keyof CalisanIzinleri, on: boolean) {
    const send = () =>
      run(`${izin} ${id}`, () =>
        change(
          async () => izinDegistir?.(id, { [izin]: on }),
          (now) => now.some((user) => user.id === id && user.perms?.[izin] === on),
        ),
      );
    const soru = on && izinSorusu(izin, username);
    if (soru) onayIste(...soru, 'İzin ver', send);
    else void send();
  }

  return (
    <Card title={`${title} (${users.length}${list?.sinirsiz === true ? ' · en çok ' : '/'}${limit})`}>
      <Muted>{aciklama}</Muted>
      {error && !list && !loading && (
        <ErrorLink text={`${withStop(hataMesaji(error))} Tekrar denemek için dokun.`} onPress={reload} />
      )}
      {users.map((user) => (
        <View key={user.id} style={[panelStyles.ruled, styles.user, { borderTopColor: colors.hair }]}>
          <View style={[panelStyles.wrap, styles.head]}>
            <PanelText numberOfLines={1} style={[panelStyles.rowTitle, styles.name]}>
              {user.username}
            </PanelText>
            <View style={[panelStyles.row, styles.head]}>
              {resetPassword && (
                <TextLink
                  label="Şifre Sıfırla"
                  spoken={`${user.username}: Şifre Sıfırla`}
                  busy={running.includes(`sifre ${user.id}`)}
                  onPress={() => askToReset(user)}
                />
              )}
              <TextLink
                label="Sil"
                spoken={`${user.username}: Sil`}
                tone="down"
                busy={running.includes(`sil ${user.id}`)}
                onPress={() => askToRemove(user)}
              />
            </View>
          </View>
          {izinDegistir && (
            <Rights
              user={user}
              shop={props}
              isTurning={(izin) => running.includes(`${izin} ${user.id}`)}
              onTurn={(izin, on) => turn(user, izin, on)}
            />
          )}
        </View>
      ))}
      <Button
        label="+ Kullanıcı Ekle"
        busy={mesgul}
        busyLabel="Ekleniyor…"
        disabled={full}
        onPress={() => calistir(() => create().catch(olmadi))}
      />
      {doluIletisi && full && (
        <ErrorLink text={limit === 0 ? doluIletisi.kapali : doluIletisi.dolu} onPress={askForMore} />
      )}
    </Card>
  );
}

interface RightsProps {
  user: User;
  shop: Pick<Props, 'gizli' | 'dovizYetkisi' | 'kapaliMakasYetkisi'>;
  isTurning: (izin: keyof CalisanIzinleri) => boolean;
  onTurn: (izin: keyof CalisanIzinleri, on: boolean) => void;
}

function Rights({ user: { username, perms }, shop, isTurning, onTurn }: RightsProps) {
  if (!perms) return null;
  const chips = calisanIzinCipleri({
    ...shop,
    dovizDestekli: typeof perms.doviz === 'boolean',
    kapaliMakasDestekli: typeof perms.kapaliMakas === 'boolean',
  });
  if (chips.length === 0) return null;
  return (
    <View style={panelStyles.wrap}>
      <Caption tone="inkFaint">ERİŞİM:</Caption>
      {chips.map(([izin, label]) => {
        const on = perms[izin] === true;
        return (
          <Chip
            key={izin}
            role="switch"
            label={`${on ? '✓' : '✕'} ${label}`}
            spoken={`${username}: ${label}`}
            selected={on}
            busy={isTurning(izin)}
            onPress={() => onTurn(izin, !on)}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  user: { gap: 8 },
  head: { columnGap: 18, rowGap: 0 },
  name: { flexGrow: 1, flexShrink: 1 },
});

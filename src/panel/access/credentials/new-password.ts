import { useEffect, useRef } from 'react';
import { ApiHatasi, kindOf, refusedWith, Unanswered, yanitBelirsizMi } from '@/core/api/client';
import { getMe, jewelerLogin } from '@/core/api/jeweler';
import { jetonKimligi } from '@/core/session/token';
import { jetonYenilemeBasladi, jetonYenilemeBitti } from '@/core/session/token-renewal';
import { errorSays } from '@/panel/kit/errors';
import { useStillOpen } from '@/ui/use-still-open';

/** The server's word for a first password that an earlier try has saved, or another phone. */
export const saysFinished = (error: unknown) => errorSays(error, 'kurulumu zaten tamamlanmış');

/**
 * For the forms that save an own password. Its answer may be lost: then it may hold, and the old token be dead. While that
 * is open, and the form too, what the old token is refused must not end this login.
 */
export function useNewPassword() {
  /** The token of a try that got no answer. */
  const doubted = useRef<string | null>(null);
  const stillOpen = useStillOpen();
  useEffect(() => () => void (doubted.current && jetonYenilemeBitti(doubted.current)), []);

  /** Only a login tells whether a password holds. Gives its token, or null; fails when nobody has judged it. */
  async function logIn(password: string, old: string): Promise<string | null> {
    const { kullanici } = jetonKimligi(old);
    if (!kullanici) return null;
    let renewed: string | null = null;
    jetonYenilemeBasladi(old);
    try {
      const login = await jewelerLogin(kullanici, password);
      // The new password may be the temporary one once more.
      if (!login.mustChangePassword) renewed = login.token;
    } catch (error) {
      if (!(error instanceof ApiHatasi && error.durum === 401)) throw new Unanswered('offline');
    } finally {
      doubted.current = renewed ? null : old;
      if (renewed || !stillOpen()) jetonYenilemeBitti(old, renewed);
    }
    return renewed;
  }

  return {
    /**
     * Before a further try: the new token, if the last one's password holds. A login that is bound to fail would count as a
     * guess against everybody on the same Wi-Fi.
     */
    async held(password: string, old: string): Promise<string | null> {
      if (doubted.current !== old) return null;
      try {
        await getMe(old);
        return null;
      } catch (error) {
        // Nobody knows whether the old token lives: sent with a dead one, the password would end this login.
        if (kindOf(error) !== 'session') throw new Unanswered('offline');
      }
      const renewed = await logIn(password, old);
      // Nothing is open any more: the next refusal ends this login, and leads to a new one.
      if (!renewed) jetonYenilemeBitti(old);
      return renewed;
    },
    /** Gives the new token; null when the old one stays in force. */
    async save(password: string, old: string, send: () => Promise<{ token: string | null }>) {
      try {
        return (await send()).token;
      } catch (error) {
        if (!yanitBelirsizMi(error) && !refusedWith(error, 500) && !saysFinished(error)) throw error;
        const renewed = await logIn(password, old);
        if (!renewed) throw error;
        return renewed;
      }
    },
  };
}

import { bosOturumVerisi, KAYIT_ANAHTARI, yazilacaklar } from '@/core/session/record';
import type { Chamber } from '../../chamber/server';
import { type Login, logInAdmin, logInJeweler } from '../logins';
import { App } from './engine/app';
import type { Bundle, System } from './engine/bundle';
import { Links } from './native/links';
import { Network } from './native/network';
import { Notifications, tapOnPush, tapOnReminder } from './native/notifications';
import { ShareSheet } from './native/share-sheet';
import { Storage } from './native/storage';
import { become, Foreground } from './native/system';
import { type Name, Screen } from './screen';

/** A phone with the app installed. */
export class Phone extends Screen {
  readonly storage = this.use(Storage).plain;
  readonly secureStorage = this.use(Storage).secure;
  readonly #chamber: Chamber;
  #app: App | null = null;
  #sessions = bosOturumVerisi;

  constructor(os: System, chamber: Chamber, bundle?: Bundle) {
    super(os, chamber.url, bundle);
    this.#chamber = chamber;
  }

  get app(): App {
    if (!this.#app) throw new Error('The app is not running');
    return this.#app;
  }

  /** Before a start: a jeweler is logged in. Logins add up, and the last is in use. Gives the token. */
  async asJeweler(username = 'isiklar') {
    return this.#keep(await logInJeweler(this.#chamber, username));
  }

  /** The same for an admin of the chamber: "yonetici" or "sekreter". */
  async asAdmin(username = 'yonetici') {
    return this.#keep(await logInAdmin(this.#chamber, username));
  }

  /** Starts the app by its icon or by a link ("/urun/ATA"), and waits for the router. A running app is ended first. */
  async start(link?: string) {
    this.launch(link);
    await this.until(() => this.stack().length, 'the router');
  }

  /** The same without the wait. Without screens it is the start that a widget causes. */
  launch(link?: string, { screens = true } = {}) {
    this.kill();
    this.use(Links).incoming = link === undefined ? null : this.#address(link);
    this.use(Foreground).state = screens ? 'active' : 'background';
    this.#app = new App(this);
    if (screens) this.#app.openScreens();
  }

  /** Ends the app on the spot: native calls that are not done yet never are. */
  kill() {
    if (!this.#app) return;
    this.#app.realm.end();
    this.#app = null;
    this.use(Notifications).lastTap = null;
  }

  /** Shares from a window that is there for it, and leaves it. An iPhone's waits to be closed. */
  async share(button: Name) {
    const { shared } = this.use(ShareSheet);
    const before = shared.length;
    await this.press(button);
    await this.until(() => shared.length > before, 'the share sheet');
    if (this.os === 'ios') await this.press(/^(Vazgeç|Kapat)$/);
  }

  /** A link reaches the running app. */
  open(link: string) {
    const url = this.#address(link);
    this.use(Links).incoming = url;
    this.app.host.emit('url', { url });
    this.app.host.emitFrom('ExpoLinking', 'onURLReceived', { url });
  }

  /** A tap on a push with this data. It starts an app that is not running. */
  tapPush(data: Record<string, unknown>) {
    this.#tap(tapOnPush(this.os, data, this.clock.now()));
  }

  /** The same for a reminder that the app has planned. */
  tapReminder(data: Record<string, unknown>) {
    this.#tap(tapOnReminder(data, this.clock.now()));
  }

  #tap(tap: object) {
    this.use(Notifications).lastTap = tap;
    if (this.#app)
      this.#app.host.emitFrom('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', tap);
    else this.launch();
  }

  /** Lets the app finish what it has begun, and so much time pass: for seeing that something does not happen. */
  async settle(ms = 1000) {
    const network = this.use(Network);
    const rest = async () => {
      // An app that never rests, for a spinner's sake, is not waited for.
      for (let round = 0, calls = -1; round < 25 && calls !== this.calls.all.length; round++) {
        await this.until(() => !network.awaited, 'the answers of the chamber');
        calls = this.calls.all.length;
        await this.clock.skip(20);
        for (let turn = 0; turn < 5; turn++) await new Promise(setImmediate);
      }
    };
    await rest();
    await this.clock.skip(ms);
    await rest();
  }

  toBackground() {
    become('background', this.app.host);
  }

  toForeground() {
    become('active', this.app.host);
  }

  /** Android closes the screens of an app that goes on running, and builds new ones, perhaps for a link. */
  async rebuildScreens(link?: string) {
    this.toBackground();
    this.app.closeScreens();
    await this.until(() => !this.app.surface.views.length, 'the screens to close');
    this.use(Links).incoming = link === undefined ? null : this.#address(link);
    this.toForeground();
    this.app.openScreens();
    await this.until(() => this.stack().length, 'the router');
  }

  #address(link: string) {
    return link.startsWith('/') ? `${this.bundle.config.scheme}:/${link}` : link;
  }

  #keep({ token, addTo }: Login) {
    this.#sessions = addTo(this.#sessions);
    const { guvenli, kayit } = yazilacaklar(this.#sessions);
    this.storage[KAYIT_ANAHTARI] = JSON.stringify(kayit);
    for (const [key, value] of guvenli) {
      if (value === null) delete this.secureStorage[key];
      else this.secureStorage[key] = value;
    }
    return token;
  }
}

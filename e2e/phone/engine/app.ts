import type { Device } from './device';
import { type Host, installModules } from './modules';
import { Realm } from './realm';
import { Surface } from './surface';

/** The app's process, from the loading of its bundle to its end. */
export class App {
  readonly realm: Realm;
  readonly surface: Surface;
  readonly host: Host;
  #root = 1;

  constructor(device: Device) {
    this.realm = new Realm(device);
    this.surface = new Surface(device, this.realm);
    this.host = installModules(device, this.realm, this.surface);
    this.realm.context.nativeLoggingHook = (text: string) => device.log.push(text);
    device.bundle.script.runInContext(this.realm.context);
  }

  openScreens() {
    this.#root += 10;
    const parameters = this.realm.own({ rootTag: this.#root, initialProps: {}, fabric: true });
    this.realm.context.RN$AppRegistry.runApplication('main', parameters);
  }

  closeScreens() {
    this.realm.context.RN$stopSurface(this.#root);
  }

  /** Something that a module of the bundle exports, for what no screen reaches yet. */
  exported<T>(name: string): T {
    const ids = this.host.device.bundle.exporting(name);
    if (ids.length !== 1) throw new Error(`${ids.length} modules of the bundle export ${name}`);
    return this.realm.context.__r(ids[0])[name];
  }
}

// The phone as its user has it: what can be read, and what a finger does.
import type { App } from './engine/app';
import { Device, WINDOW } from './engine/device';
import { everyView, isInput, isModal, isScroller, isSwitch, textOf, type View, written } from './engine/view';
import { Alerts } from './native/alerts';

/** A whole text, spoken label, placeholder or test id; or a pattern for one. */
export type Name = string | RegExp;

const PATIENCE_MS = 30_000;
const LONG_PRESS_MS = 1000;

const fits = (name: Name, text: unknown) =>
  typeof text === 'string' && (typeof name === 'string' ? text.trim() === name : name.test(text));
/** A space that no line may break at reads like any other. */
const textsOf = (view: View): string[] =>
  [
    view.name === 'RCTText' && textOf(view).replaceAll('\u00a0', ' '),
    view.props.accessibilityLabel,
    isInput(view) && view.props.text,
  ].filter(Boolean);
const isNamed = (view: View, name: Name) =>
  [...textsOf(view), view.props.placeholder, view.props.testID].some((text) => fits(name, text));
const takesTouches = (view: View) => isSwitch(view) || written(view).onResponderRelease;
const isDisabled = ({ props }: View) =>
  props.accessibilityState?.disabled || props.disabled || props.enabled === false || props.editable === false;

export abstract class Screen extends Device {
  abstract readonly app: App;

  /** The texts, spoken labels and typed values on the screen in front and in the sheets over it. */
  texts(): string[] {
    return this.app.surface.shown().flatMap((path) => textsOf(path.at(-1)!));
  }

  /** Whether a text holds this now. */
  shows(part: Name): boolean {
    return this.texts().some((text) => (typeof part === 'string' ? text.includes(part) : part.test(text)));
  }

  /** The routes of the root stack from the bottom up: "(tabs)", "urun/[code]". */
  stack(): string[] {
    const stacks = everyView(this.app.surface.views).filter((view) => view.name === 'RNSScreenStack');
    return (stacks[0]?.children ?? []).map((screen) => String(screen.props.screenId).replace(/:[\d-]+$/, ''));
  }

  /** Waits until `read` gives something, and gives that. An error of the app ends the wait. */
  async until<T>(read: () => T, what = String(read)): Promise<NonNullable<T>> {
    const end = Date.now() + PATIENCE_MS;
    for (;;) {
      const value = read();
      if (value) return value;
      if (this.errors.length || Date.now() > end)
        throw new Error(
          `Waited in vain for ${what}\n${this.errors.join('\n')}\nShown: ${this.texts().join(' | ')}`,
        );
      await new Promise((done) => setTimeout(done, 15));
    }
  }

  async sees(part: Name) {
    await this.until(() => this.shows(part), `"${part}"`);
  }

  async seesNo(part: Name) {
    await this.until(() => !this.shows(part), `"${part}" to go`);
  }

  /** Waits for a view of that name; of several, the last drawn. For its props, or to send it an event. */
  async find(name: Name): Promise<View> {
    return this.until(
      () =>
        this.#inReach()
          .findLast((path) => isNamed(path.at(-1)!, name))
          ?.at(-1),
      `"${name}"`,
    );
  }

  /** Waits until a control of that name can be pressed, and presses it. Turns a switch. */
  async press(name: Name) {
    const control = await this.#control(name, takesTouches);
    if (isSwitch(control))
      return this.app.surface.send(control, 'Change', { value: !(control.props.value ?? control.props.on) });
    this.#touch(control, 'TouchStart');
    this.#touch(control, 'TouchEnd');
    await new Promise(setImmediate);
  }

  /** Both taps come down before anything has moved. */
  async doubleTap(name: Name) {
    const control = await this.#control(name, takesTouches);
    for (const event of ['TouchStart', 'TouchEnd', 'TouchStart', 'TouchEnd'] as const)
      this.#touch(control, event);
    await new Promise(setImmediate);
  }

  /** Presses the tab whose label begins so, and waits until it is the selected one. */
  async pressTab(label: string) {
    const name = new RegExp(`^${label}(,|$)`);
    const isTab = (view: View) => (view.props.role ?? view.props.accessibilityRole) === 'tab';
    const tab = await this.#control(name, isTab);
    this.#touch(tab, 'TouchStart');
    this.#touch(tab, 'TouchEnd');
    await this.#control(name, (view) => isTab(view) && view.props.accessibilityState?.selected);
  }

  async longPress(name: Name) {
    const control = await this.#control(name, takesTouches);
    this.#touch(control, 'TouchStart');
    await this.clock.skip(LONG_PRESS_MS);
    this.#touch(control, 'TouchEnd');
  }

  /**
   * Types key by key, in place of what the field holds, or behind a part of it. "\b" is the backspace: with
   * `{ behind: '0532 123' }`, "\b\b98" makes 0532 198 45 67 of 0532 123 45 67.
   */
  async type(name: Name, text: string, { behind }: { behind?: string } = {}) {
    const { textFields } = this.app.surface;
    const field = await this.#control(name, isInput);
    textFields.focus(field);
    textFields.place(field, behind);
    for (const key of text === '' ? ['\b'] : text) {
      textFields.enter(field, key);
      await new Promise(setImmediate);
    }
  }

  /** Puts the text in a field at once, in place of what it holds. */
  async paste(name: Name, text: string) {
    const { textFields } = this.app.surface;
    const field = await this.#control(name, isInput);
    textFields.focus(field);
    textFields.place(field);
    textFields.enter(field, text);
    await new Promise(setImmediate);
  }

  /** The keyboard's return key in a field. */
  async submit(name: Name) {
    const field = await this.#control(name, isInput);
    this.app.surface.textFields.focus(field);
    this.app.surface.send(field, 'SubmitEditing', { text: field.props.text });
    this.app.surface.textFields.blur();
  }

  /** Scrolls the upright lists in front to their present end. */
  scrollToEnd() {
    const { surface } = this.app;
    for (const list of this.#inReach().map((path) => path.at(-1)!)) {
      if (!isScroller(list) || written(list).horizontal) continue;
      const [layoutMeasurement, contentSize] = [list, list.children.at(-1)!].map(
        ({ tag }) => surface.frameOf(tag) ?? WINDOW,
      );
      const contentOffset = { x: 0, y: Math.max(0, contentSize!.height - layoutMeasurement!.height) };
      surface.send(list, 'Scroll', { contentOffset, contentSize, layoutMeasurement, zoomScale: 1 });
    }
  }

  /** Waits for the system's alert with that title, and presses a button of it if one is named. Gives the alert. */
  async alert(title: Name, button?: string) {
    const alerts = this.use(Alerts);
    const alert = await this.until(
      () => alerts.open.findLast((open) => fits(title, open.title)),
      `the alert "${title}"`,
    );
    if (button === undefined) return alert;
    if (!alert.buttons.includes(button))
      throw new Error(`"${alert.title}" has only: ${alert.buttons.join(', ')}`);
    alert.choose(button);
    return alert;
  }

  /** Android's back button; on iOS, the swipe that closes the sheet or screen in front. */
  back() {
    const { surface, host } = this.app;
    const alert = this.use(Alerts).open.at(-1);
    if (alert) return alert.dismiss?.();
    if (!surface.takesTouches) return void this.until(() => surface.takesTouches).then(() => this.back());
    const shown = surface.shown().map((path) => path.at(-1)!);
    const modal = shown.findLast(isModal);
    if (modal) return surface.send(modal, 'RequestClose');
    if (this.os === 'android') return host.emit('hardwareBackPress');
    const screen = shown
      .findLast((view) => view.name === 'RNSScreenStack' && view.children.length > 1)
      ?.children.at(-1);
    if (screen)
      surface.send(screen, screen.props.preventNativeDismiss ? 'NativeDismissCancelled' : 'Dismissed', {
        dismissCount: 1,
      });
  }

  /** An open sheet covers all else. */
  #inReach(): View[][] {
    const paths = this.app.surface.shown();
    const modal = paths.findLast((path) => isModal(path.at(-1)!))?.at(-1);
    return modal ? paths.filter((path) => path.includes(modal)) : paths;
  }

  #control(name: Name, isControl: (view: View) => unknown): Promise<View> {
    const find = () =>
      (this.app.surface.takesTouches ? this.#inReach() : [])
        .filter(
          (path) => isNamed(path.at(-1)!, name) && !path.some(({ props }) => props.pointerEvents === 'none'),
        )
        .flatMap((path) => path.findLast(isControl) ?? [])
        .findLast((control) => !isDisabled(control));
    return this.until(find, `an enabled control "${name}"`);
  }

  #touch(view: View, event: 'TouchStart' | 'TouchEnd') {
    const { x, y } = this.app.surface.frameOf(view.tag) ?? { x: 0, y: 0 };
    const touch = {
      identifier: 0,
      target: view.tag,
      pageX: x,
      pageY: y,
      locationX: 0,
      locationY: 0,
      timestamp: this.clock.now(),
    };
    this.app.surface.send(view, event, {
      ...touch,
      changedTouches: [touch],
      touches: event === 'TouchStart' ? [touch] : [],
    });
  }
}

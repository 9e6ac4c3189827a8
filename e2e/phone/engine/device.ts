import { type Bundle, bundleFor, type System } from './bundle';
import { Calls } from './calls';
import { Clock } from './clock';

export const WINDOW = { width: 390, height: 844, scale: 3, fontScale: 1 };
export const INSETS = { top: 40, right: 0, bottom: 20, left: 0 };
/** What a view learns of the screen's edges; this one has no round corners. */
export const EDGES = {
  insets: INSETS,
  verticalCornerAdaptedInsets: INSETS,
  horizontalCornerAdaptedInsets: INSETS,
  frame: { x: 0, y: 0, width: WINDOW.width, height: WINDOW.height },
};

/** The same in an iPhone's sheet, which begins below the status bar (RNCSafeAreaProviderComponentView.mm: the view's own). */
const SHEET_TOP = 54;
const SHEET_INSETS = { ...INSETS, top: 0 };
export const SHEET_EDGES = {
  insets: SHEET_INSETS,
  verticalCornerAdaptedInsets: SHEET_INSETS,
  horizontalCornerAdaptedInsets: SHEET_INSETS,
  frame: { ...EDGES.frame, height: WINDOW.height - SHEET_TOP },
};

/** What there is of a phone whether the app runs or not. */
export class Device {
  readonly calls = new Calls();
  readonly clock = new Clock();
  /** Uncaught errors, logged errors and calls that are not played. A run that ends with any of them fails. */
  readonly errors: string[] = [];
  /** All that the app has logged. */
  readonly log: string[] = [];
  readonly #parts = new Map<unknown, unknown>();

  constructor(
    readonly os: System,
    readonly chamberUrl: string,
    readonly bundle: Bundle = bundleFor(os),
  ) {}

  /** The state behind a played module: one of each class for the life of the phone. */
  use<T>(Part: new (device: Device) => T): T {
    if (!this.#parts.has(Part)) this.#parts.set(Part, new Part(this));
    return this.#parts.get(Part) as T;
  }
}

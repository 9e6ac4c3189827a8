// A likeness of the widgets: their real layout, through the package's own tree builder, drawn as plain HTML. Only the
// drawing is not the phone's.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildSync } from 'esbuild';
import type { WidgetVerisi } from '@/widget/prices';
import type { Size } from '@/widget/widgets';
import type { WidgetNode } from './tree';

const ROOT = join(__dirname, '../..');
const ENTRY = `
  export { buildWidgetTree } from 'react-native-android-widget/src/api/build-widget-tree';
  export * from './src/widget/widgets';`;

type Layout = typeof import('@/widget/widgets') & { buildWidgetTree(element: unknown): WidgetNode };
let layout: Layout | undefined;

function loadLayout(): Layout {
  const { outputFiles } = buildSync({
    stdin: { contents: ENTRY, resolveDir: ROOT },
    bundle: true,
    write: false,
    platform: 'node',
    jsx: 'automatic',
    alias: {
      'react-native': 'react-native-web',
      'react-native-android-widget': './node_modules/react-native-android-widget/src/index.ts',
      'react-native-android-widget/src/api/build-widget-tree':
        './node_modules/react-native-android-widget/src/api/build-widget-tree.ts',
    },
    absWorkingDir: ROOT,
    logLevel: 'silent',
  });
  const module = { exports: {} };
  new Function('module', 'exports', 'require', outputFiles[0]!.text)(module, module.exports, require);
  return module.exports as Layout;
}

/** Android writes the alpha first. */
const color = (hex?: string) => (hex?.length === 9 ? `#${hex.slice(3)}${hex.slice(1, 3)}` : hex);
const px = (value?: number) => (value === undefined ? undefined : `${value}px`);
const length = (value?: number | string) =>
  typeof value === 'number' ? px(value) : value === 'match_parent' ? '100%' : undefined;
const sides = <T>(values: Record<string, T> | undefined, write: (value?: T) => string | undefined) =>
  values && ['top', 'right', 'bottom', 'left'].map((side) => write(values[side])).join(' ');

const CENTER_VERTICAL = 16;

function draw({ type, props, children = [] }: WidgetNode): string {
  const style = {
    width: length(props.width),
    height: length(props.height),
    margin: sides(props.margin, px),
    padding: sides(props.padding, px),
    'border-width': sides(props.borderWidth, px),
    'border-color': sides(props.borderColor, color),
    'border-radius': px(props.borderRadius?.topLeft),
    background: color(props.backgroundColor),
    overflow: props.overflow,
    'flex-grow': props.weight,
    'flex-direction': props.orientation === 'HORIZONTAL' ? 'row' : 'column',
    [props.orientation === 'HORIZONTAL' ? 'align-items' : 'justify-content']:
      ((props.gravity ?? 0) & 112) === CENTER_VERTICAL ? 'center' : 'flex-start',
    color: color(props.color),
    'font-size': px(props.fontSize),
    'font-family': props.fontFamily,
    'font-weight': props.fontWeight,
    'font-style': props.fontStyle,
    'letter-spacing': px(props.letterSpacing),
    'text-align': props.textAlign,
    'text-overflow': props.truncate && 'ellipsis',
    'flex-shrink': props.truncate && 1,
  };
  const css = Object.entries(style).flatMap(([name, value]) =>
    value === undefined ? [] : `${name}:${value}`,
  );
  const content = props.svgString ?? props.text ?? children.map(draw).join('');
  return `<div class="${type}" style="${css.join(';')}">${content}</div>`;
}

export function widgetHtml(kind: 'altin' | 'doviz', veri: WidgetVerisi, size: Size, dark: boolean): string {
  layout ??= loadLayout();
  const element =
    kind === 'altin' ? layout.altinWidget(veri, [], size, dark) : layout.dovizWidget(veri, size, dark);
  return `<div class="widget" style="width:${size.width}px;height:${size.height}px">${draw(layout.buildWidgetTree(element))}</div>`;
}

const TITLE_FONT = 'node_modules/@expo-google-fonts/cinzel/700Bold/Cinzel_700Bold.ttf';

/** A page that holds widgets. A text line of Android is a third higher than its letters. */
export const homeScreen = (
  widgets: string[],
  wallpaper: string,
) => `<!DOCTYPE html><meta charset="utf-8"><style>
  @font-face { font-family: Cinzel_700Bold; font-weight: bold; src: url(data:font/ttf;base64,${readFileSync(join(ROOT, TITLE_FONT), 'base64')}) }
  body { margin: 0; min-height: 100vh; display: flex; flex-direction: column; align-items: center; justify-content: center; gap: 10px; background: ${wallpaper}; font-family: Roboto, "Liberation Sans", sans-serif }
  div { box-sizing: border-box; flex-shrink: 0; border: 0 solid }
  .FrameLayoutWidget { position: relative }
  .FrameLayoutWidget > * { position: absolute }
  .LinearLayoutWidget { display: flex }
  .TextWidget { max-width: 100%; line-height: 1.33; white-space: nowrap; overflow: hidden }
</style>${widgets.join('')}`;

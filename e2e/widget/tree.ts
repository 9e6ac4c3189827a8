type Sides<T> = Record<string, T>;

/** A node of what the widget host is given to draw. */
export interface WidgetNode {
  type: 'FrameLayoutWidget' | 'LinearLayoutWidget' | 'SvgWidget' | 'TextWidget';
  children?: WidgetNode[];
  props: Partial<
    Record<'width' | 'height', number | string> &
      Record<'margin' | 'padding' | 'borderWidth' | 'borderRadius', Sides<number>> &
      Record<'borderColor' | 'clickActionData', Sides<string>> &
      Record<'weight' | 'gravity' | 'fontSize' | 'letterSpacing', number> &
      Record<'backgroundColor' | 'overflow' | 'orientation' | 'clickAction' | 'svgString', string> &
      Record<
        'text' | 'color' | 'fontFamily' | 'fontWeight' | 'fontStyle' | 'textAlign' | 'truncate',
        string
      > &
      Record<'allowFontScaling', boolean>
  >;
}

export const textNodes = (node: WidgetNode): WidgetNode[] =>
  node.type === 'TextWidget' ? [node] : (node.children ?? []).flatMap(textNodes);

export const textsOf = (node: WidgetNode): string[] => textNodes(node).map(({ props }) => props.text ?? '');

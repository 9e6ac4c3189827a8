interface Window {
  shown(selector: string, text: string): Promise<number>;
  next: Promise<number>;
  watchDrawing(onDrawn: (element: Element | undefined) => void): void;
  areas: { rows: Set<Element>; header: number; tabs: number; hidden?: number };
}

import { createStore } from '@/core/base/store';
import { degisenKodlar } from './checks';
import type { Kapsam } from './draft';
import { createEditor, type Editor } from './editor';

/** The editor whose card is on the screen: the bar below the panel shows its edits. */
export const openEditor = createStore<Editor | null>(null);

/** What was left with something unsaved in it: one looks into another tab, and comes back to what one has typed. */
let left: { key: string; editor: Editor } | null = null;

export function editorOf(token: string, kapsam: Kapsam): Editor {
  const key = kapsam + token;
  return left?.key === key ? left.editor : createEditor(token, kapsam);
}

export function leave(token: string, kapsam: Kapsam, editor: Editor): void {
  const { editing } = editor.store.get();
  left = editing && degisenKodlar(editing).length > 0 ? { key: kapsam + token, editor } : null;
}

import { Alert } from 'react-native';
import { fixed, palette } from '@/core/theme';
import { type AlertButton, type AlertOptions, runAction, withDefaultButton } from './alert-buttons';

// The browser's twin of the phone's alert: a real modal dialog of the page, above every screen and sheet. It keeps the
// focus inside and gives it back, and one that comes while another is open waits for its turn.

interface PendingAlert {
  title: string;
  message?: string;
  buttons: AlertButton[];
  options: AlertOptions;
}

const waiting: PendingAlert[] = [];
let open = false;

export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options: AlertOptions = {},
): void {
  waiting.push({ title, message, buttons: withDefaultButton(buttons), options });
  showNext();
}

export function installAlerts(): void {
  Alert.alert = showAlert as typeof Alert.alert;
}

function showNext() {
  if (open) return;
  const next = waiting.shift();
  if (!next) return;
  open = true;
  draw(next);
}

function draw({ title, message, buttons, options }: PendingAlert) {
  addStyles();
  const dialog = document.createElement('dialog');
  // Several paragraphs are read, not glanced at.
  dialog.className = message?.includes('\n\n') ? 'alert long' : 'alert';
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-modal', 'true');

  const close = (action?: () => unknown) => {
    if (!dialog.isConnected) return;
    dialog.close();
    dialog.remove();
    open = false;
    void runAction(action);
    showNext();
  };

  const addText = (tag: 'h2' | 'p', id: string, text: string, relation: string) => {
    const element = document.createElement(tag);
    element.id = id;
    element.textContent = text;
    dialog.append(element);
    dialog.setAttribute(relation, id);
  };
  if (title) addText('h2', 'alert-title', title, 'aria-labelledby');
  if (message) addText('p', 'alert-message', message, title ? 'aria-describedby' : 'aria-labelledby');

  const row = document.createElement('div');
  // Two short answers stand side by side; anything longer gets a line of its own.
  const sideBySide = buttons.length === 2 && buttons.every((button) => (button.text ?? '').length <= 14);
  row.className = sideBySide ? 'alert-row' : 'alert-column';
  const elements = buttons.map((button) => {
    const element = document.createElement('button');
    element.type = 'button';
    element.textContent = button.text || 'Tamam';
    element.className = button.style ?? 'default';
    element.addEventListener('click', () => close(button.onPress));
    return element;
  });
  row.append(...elements);
  dialog.append(row);

  const dismiss = () => {
    if (options.cancelable) close(options.onDismiss);
  };
  // A sheet underneath closes when Escape is let go, so the dialog answers, and keeps to itself, that same moment.
  for (const event of ['keydown', 'keyup'] as const) {
    dialog.addEventListener(event, (e) => {
      e.stopPropagation();
      if (e.key !== 'Escape') return;
      e.preventDefault();
      if (event === 'keyup') dismiss();
    });
  }
  dialog.addEventListener('cancel', (e) => e.preventDefault());
  dialog.addEventListener('click', (e) => {
    if (e.target !== dialog) return;
    const box = dialog.getBoundingClientRect();
    const outside =
      e.clientX < box.left || e.clientX > box.right || e.clientY < box.top || e.clientY > box.bottom;
    if (outside) dismiss();
  });

  document.body.append(dialog);
  dialog.showModal();
  const first = buttons.findIndex((button) => button.style === 'cancel');
  elements.at(first)?.focus();
}

const themed = (color: keyof typeof palette.light) =>
  `light-dark(${palette.light[color]}, ${palette.dark[color]})`;

function addStyles() {
  if (document.getElementById('alert-styles')) return;
  const sheet = document.createElement('style');
  sheet.id = 'alert-styles';
  sheet.textContent = `
.alert {
  box-sizing: border-box; width: min(320px, calc(100vw - 48px)); max-height: calc(100dvh - 64px); overflow: auto;
  margin: auto; padding: 22px 20px 18px; border: 1px solid ${themed('cardEdge')}; border-radius: 20px;
  background: ${themed('card')}; color: ${themed('ink')}; text-align: center;
  font: 15px/1.45 -apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif;
  box-shadow: 0 18px 50px rgba(20, 6, 10, 0.35); user-select: text; -webkit-user-select: text;
}
.alert[open] { display: flex; flex-direction: column; }
.alert.long { width: min(360px, calc(100vw - 32px)); text-align: left; }
.alert.long p { font-size: 14px; }
.alert::backdrop { background: rgba(20, 10, 13, 0.55); }
.alert h2 { margin: 0; font-size: 17px; line-height: 1.3; font-weight: 700; overflow-wrap: anywhere; }
.alert p { margin: 8px 0 0; min-height: 0; overflow-y: auto; color: ${themed('inkDim')}; white-space: pre-line; overflow-wrap: anywhere; }
.alert-row, .alert-column { display: flex; gap: 10px; margin-top: 20px; }
.alert-column { flex-direction: column; gap: 8px; }
.alert button {
  flex: 1 1 0; min-height: 46px; padding: 10px 12px; border-radius: 13px; border: 1px solid transparent;
  font: inherit; font-weight: 700; cursor: pointer; user-select: none; -webkit-user-select: none;
  background: ${themed('accent')}; color: light-dark(${fixed.cream}, ${palette.dark.appBg});
}
.alert-column button { flex: none; }
.alert button.cancel { background: transparent; border-color: ${themed('hair')}; color: ${themed('ink')}; font-weight: 600; }
.alert button.destructive { background: light-dark(#b23a2e, #c9483a); color: #fff; }
.alert button:active { opacity: 0.8; }
.alert button:focus-visible { outline: 2px solid ${fixed.gold}; outline-offset: 2px; }
@media (prefers-reduced-motion: no-preference) {
  .alert[open] { animation: alert-in 160ms ease-out; }
  @keyframes alert-in { from { opacity: 0; transform: scale(0.96); } }
}`;
  document.head.append(sheet);
}

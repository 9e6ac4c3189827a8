import { Alert } from 'react-native';
import { fixed, palette } from '@/core/theme';
import { type AlertButton, type AlertOptions, calistir, dugmeleri } from './alert-buttons';

// The browser's twin of the phone's alert: a real modal dialog of the page, above every screen and sheet. It keeps the
// focus inside and gives it back, and one that comes while another is open waits for its turn.

interface Uyari {
  title: string;
  message?: string;
  buttons: AlertButton[];
  options: AlertOptions;
}

const bekleyenler: Uyari[] = [];
let acik = false;

export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options: AlertOptions = {},
): void {
  bekleyenler.push({ title, message, buttons: dugmeleri(buttons), options });
  siradaki();
}

export function installAlerts(): void {
  Alert.alert = showAlert as typeof Alert.alert;
}

function siradaki() {
  if (acik) return;
  const uyari = bekleyenler.shift();
  if (!uyari) return;
  acik = true;
  ciz(uyari);
}

function ciz({ title, message, buttons, options }: Uyari) {
  bicimiEkle();
  const pencere = document.createElement('dialog');
  pencere.className = 'uyari';
  pencere.setAttribute('role', 'alertdialog');
  pencere.setAttribute('aria-modal', 'true');

  const kapat = (eylem?: () => unknown) => {
    if (!pencere.isConnected) return;
    pencere.close();
    pencere.remove();
    acik = false;
    void calistir(eylem);
    siradaki();
  };

  const yazi = (etiket: 'h2' | 'p', id: string, metin: string, rol: string) => {
    const oge = document.createElement(etiket);
    oge.id = id;
    oge.textContent = metin;
    pencere.append(oge);
    pencere.setAttribute(rol, id);
  };
  if (title) yazi('h2', 'uyari-baslik', title, 'aria-labelledby');
  if (message) yazi('p', 'uyari-metin', message, title ? 'aria-describedby' : 'aria-labelledby');

  const sira = document.createElement('div');
  // Two short answers stand side by side; anything longer gets a line of its own.
  const yanYana = buttons.length === 2 && buttons.every((dugme) => (dugme.text ?? '').length <= 14);
  sira.className = yanYana ? 'uyari-sira' : 'uyari-sutun';
  const dugmeler = buttons.map((dugme) => {
    const oge = document.createElement('button');
    oge.type = 'button';
    oge.textContent = dugme.text || 'Tamam';
    oge.className = dugme.style ?? 'default';
    oge.addEventListener('click', () => kapat(dugme.onPress));
    return oge;
  });
  sira.append(...dugmeler);
  pencere.append(sira);

  const vazgec = () => {
    if (options.cancelable) kapat(options.onDismiss);
  };
  // A sheet underneath closes when Escape is let go, so the dialog answers, and keeps to itself, that same moment.
  for (const olay of ['keydown', 'keyup'] as const) {
    pencere.addEventListener(olay, (e) => {
      e.stopPropagation();
      if (e.key !== 'Escape') return;
      e.preventDefault();
      if (olay === 'keyup') vazgec();
    });
  }
  pencere.addEventListener('cancel', (e) => e.preventDefault());
  pencere.addEventListener('click', (e) => {
    if (e.target !== pencere) return;
    const kart = pencere.getBoundingClientRect();
    const disarida =
      e.clientX < kart.left || e.clientX > kart.right || e.clientY < kart.top || e.clientY > kart.bottom;
    if (disarida) vazgec();
  });

  document.body.append(pencere);
  pencere.showModal();
  const ilk = buttons.findIndex((dugme) => dugme.style === 'cancel');
  dugmeler.at(ilk)?.focus();
}

const iki = (renk: keyof typeof palette.light) => `light-dark(${palette.light[renk]}, ${palette.dark[renk]})`;

function bicimiEkle() {
  if (document.getElementById('uyari-bicimi')) return;
  const bicim = document.createElement('style');
  bicim.id = 'uyari-bicimi';
  bicim.textContent = `
.uyari {
  box-sizing: border-box; width: min(320px, calc(100vw - 48px)); max-height: calc(100dvh - 64px); overflow: auto;
  margin: auto; padding: 22px 20px 18px; border: 1px solid ${iki('cardEdge')}; border-radius: 20px;
  background: ${iki('card')}; color: ${iki('ink')}; text-align: center;
  font: 15px/1.45 -apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif;
  box-shadow: 0 18px 50px rgba(20, 6, 10, 0.35); user-select: text; -webkit-user-select: text;
}
.uyari::backdrop { background: rgba(20, 10, 13, 0.55); }
.uyari h2 { margin: 0; font-size: 17px; line-height: 1.3; font-weight: 700; overflow-wrap: anywhere; }
.uyari p { margin: 8px 0 0; color: ${iki('inkDim')}; white-space: pre-line; overflow-wrap: anywhere; }
.uyari-sira, .uyari-sutun { display: flex; gap: 10px; margin-top: 20px; }
.uyari-sutun { flex-direction: column; gap: 8px; }
.uyari button {
  flex: 1 1 0; min-height: 46px; padding: 10px 12px; border-radius: 13px; border: 1px solid transparent;
  font: inherit; font-weight: 700; cursor: pointer; user-select: none; -webkit-user-select: none;
  background: ${iki('accent')}; color: light-dark(${fixed.cream}, ${palette.dark.appBg});
}
.uyari-sutun button { flex: none; }
.uyari button.cancel { background: transparent; border-color: ${iki('hair')}; color: ${iki('ink')}; font-weight: 600; }
.uyari button.destructive { background: light-dark(#b23a2e, #c9483a); color: #fff; }
.uyari button:active { opacity: 0.8; }
.uyari button:focus-visible { outline: 2px solid ${fixed.gold}; outline-offset: 2px; }
@media (prefers-reduced-motion: no-preference) {
  .uyari[open] { animation: uyari-gel 160ms ease-out; }
  @keyframes uyari-gel { from { opacity: 0; transform: scale(0.96); } }
}`;
  document.head.append(bicim);
}

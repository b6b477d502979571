/*
 * Builds a dialog from plain DOM nodes and lays it over the page. Its buttons close it: a click
 * takes away the frame and the key listener, then runs the button's action. Escape and a tap
 * beside the card go the same way, by clicking the button kept in `wayOut`.
 */
import type { AlertButton } from './systemAlert';

const FRAME =
  'position:fixed;inset:0;z-index:99999;background:rgba(0,0,0,.5);display:flex;align-items:center;justify-content:center';
const CARD =
  'width:280px;background:#fff;border-radius:14px;padding:20px;font:14px/22px sans-serif;color:#333;white-space:pre-line';
const BUTTON = 'border:0;background:none;padding:8px 12px;font:600 15px sans-serif;color:#34C759;cursor:pointer';

/** Browsers have no dialog with buttons of one's own: this one stands in for the phone's. */
export function systemAlert(title: string, message = '', buttons: AlertButton[] = [{ text: '确定' }]) {
  const frame = element('div', FRAME);
  const card = element('div', CARD);
  card.setAttribute('role', 'alertdialog');
  card.setAttribute('aria-label', title);
  card.setAttribute('aria-modal', 'true');
  const row = element('div', 'display:flex;justify-content:flex-end;gap:8px;margin-top:12px');
  let wayOut: HTMLButtonElement | undefined;
  // Captured before a dialog beneath can close.
  const escape = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    // Kept from the page even when no button answers it, so a dialog beneath stays open.
    event.stopPropagation();
    wayOut?.click();
  };
  for (const { text, onPress, style } of buttons) {
    const button = element('button', style === 'cancel' ? `${BUTTON};color:#999` : BUTTON, text);
    button.onclick = () => {
      frame.remove();
      document.removeEventListener('keyup', escape, true);
      onPress?.();
    };
    // A lone button answers Escape too; with several and no cancel among them, Escape closes
    // nothing.
    if (style === 'cancel' || buttons.length === 1) wayOut = button;
    row.append(button);
  }
  document.addEventListener('keyup', escape, true);
  frame.onclick = ({ target }) => {
    // Clicks within the card bubble up to the frame, so the target tells them apart. A lone button
    // without the cancel style doesn't answer here.
    if (target === frame && buttons.some(({ style }) => style === 'cancel')) wayOut?.click();
  };
  card.append(
    element('div', 'font:600 17px/24px sans-serif;margin-bottom:8px', title),
    element('div', '', message),
    row,
  );
  frame.append(card);
  document.body.append(frame);
}

function element<K extends 'div' | 'button'>(tag: K, style: string, text = '') {
  const node = document.createElement(tag);
  node.style.cssText = style;
  // Set as text, so markup in a message shows as written.
  node.textContent = text;
  return node;
}

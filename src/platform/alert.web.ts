import type { PlainAlert } from './alert.types';

const STYLE = `
  dialog.plain-alert { box-sizing: border-box; border: 0; border-radius: 15px; padding: 25px; max-width: min(400px, 85vw); font: 16px/1.5 Roboto, sans-serif; color: #282828 }
  dialog.plain-alert::backdrop { background: rgba(0, 0, 0, 0.5) }
  dialog.plain-alert h1 { font-size: 20px; font-weight: 500; margin: 0 0 10px }
  dialog.plain-alert p { margin: 0 0 20px }
  dialog.plain-alert footer { display: flex; justify-content: flex-end; gap: 10px; flex-wrap: wrap }
  dialog.plain-alert button { border: 0; border-radius: 9px; padding: 10px 15px; background: none; color: rgb(14, 148, 140); font: 500 16px Roboto, sans-serif; cursor: pointer }
`;

const element = <Name extends keyof HTMLElementTagNameMap>(name: Name, text = '') => {
  const created = document.createElement(name);
  created.textContent = text;
  return created;
};

/** The browser's own dialog element: it works before any screen of ours is drawn. */
export const plainAlert = ({ title, message, buttons = [{ text: 'Ок' }], cancelable = true }: PlainAlert) => {
  const dialog = element('dialog');
  dialog.className = 'plain-alert';
  dialog.ariaLabel = title ?? message;

  const footer = element('footer');
  for (const { text, onPress } of buttons) {
    const button = element('button', text);
    button.onclick = () => {
      dialog.close();
      onPress?.();
    };
    footer.append(button);
  }
  dialog.append(element('style', STYLE), ...(title ? [element('h1', title)] : []), element('p', message), footer);

  dialog.oncancel = (event) => {
    if (!cancelable) event.preventDefault();
  };
  dialog.onclick = (event) => {
    if (cancelable && event.target === dialog) dialog.close();
  };
  dialog.onclose = () => dialog.remove();
  document.body.append(dialog);
  dialog.showModal();
};

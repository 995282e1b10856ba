import type * as Phone from './localNotifications';

const SHOWN_MS = 6_000;

const tapListeners = new Set<(data: Record<string, unknown>) => void>();
let shade: HTMLElement | null = null;

/** Notices drop in at the top of the page, as a phone shows them over the open app. */
export const localNotifications: typeof Phone.localNotifications = {
  requestPermission: async () => true,

  async ensureChannel() {},

  async show({ title, body, data }) {
    const notice = drawNotice(title, body);
    const timer = setTimeout(() => notice.remove(), SHOWN_MS);
    notice.addEventListener('click', () => {
      clearTimeout(timer);
      notice.remove();
      for (const listener of [...tapListeners]) listener(data);
    });
    shade ??= drawShade();
    shade.append(notice);
  },

  onTap(listener) {
    tapListeners.add(listener);
    return () => tapListeners.delete(listener);
  },

  /** A notice lives only as long as its page, so none can have opened it. */
  takeLastTap: () => null,

  /** The number stands before the page's title, and on the icon where the app is installed. */
  async setBadge(count) {
    const title = document.title.replace(/^\(\d+\) /, '');
    document.title = count > 0 ? `(${count}) ${title}` : title;
    await navigator.setAppBadge?.(count);
  },
};

function drawShade(): HTMLElement {
  const element = document.createElement('div');
  element.setAttribute('role', 'status');
  element.style.cssText =
    'position:fixed;top:8px;left:50%;transform:translateX(-50%);width:min(396px,calc(100vw - 16px));' +
    'display:flex;flex-direction:column;gap:8px;z-index:2147483647;font-family:system-ui,sans-serif';
  document.body.append(element);
  return element;
}

function drawNotice(title: string, body: string): HTMLElement {
  const notice = document.createElement('button');
  notice.style.cssText =
    'display:block;width:100%;padding:12px 16px;border:0;border-radius:20px;text-align:left;cursor:pointer;' +
    'font:inherit;font-size:14px;line-height:20px;color:#f8fafc;background:#1e293b;' +
    'box-shadow:0 8px 24px rgba(15,23,42,.35)';
  const heading = document.createElement('strong');
  heading.textContent = title;
  const text = document.createElement('div');
  text.textContent = body;
  notice.append(heading, text);
  return notice;
}

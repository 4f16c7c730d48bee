import type { Page } from './Call';

const ENTITIES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

export const escapeHtml = (text: string): string =>
  text.replace(/[&<>"']/g, (sign) => ENTITIES[sign] ?? sign);

/** `content` is inserted as markup, so texts in it must be escaped already. */
export const htmlPage = (title: string, content: string): Page => ({
  type: 'text/html; charset=utf-8',
  headers: { 'cache-control': 'no-store' },
  body: `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>body{font:16px system-ui;margin:2rem auto;max-width:40rem;padding:0 1rem}li{margin:.75rem 0}time{color:#666}</style>
<h1>${escapeHtml(title)}</h1>${content}</html>`,
});

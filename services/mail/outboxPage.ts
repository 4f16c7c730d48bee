import type { Page } from '../http/Call';
import { escapeHtml, htmlPage } from '../http/html';
import type { Outbox } from './Outbox';

export function outboxPage(outbox: Outbox): Page {
  const items = outbox
    .list()
    .map(
      ({ kind, to, text, link, timeCreated }) =>
        `<li><time>${timeCreated.toISOString()}</time> ${kind} to <b>${escapeHtml(to)}</b><br>${escapeHtml(text)}${
          link ? ` <a href="${escapeHtml(link)}">${escapeHtml(link)}</a>` : ''
        }</li>`,
    );
  return htmlPage('Outbox', items.length > 0 ? `<ul>${items.join('')}</ul>` : '<p>Nothing was sent yet.</p>');
}

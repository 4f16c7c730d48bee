import type { GetHandler, Page } from '../http/Call';
import { escapeHtml, htmlPage } from '../http/html';

/** Sends the code of the mailed link on; links alone must change nothing, since mail programs open them too. */
const form = (title: string, operation: string, code: string, field: string, done: string): Page =>
  htmlPage(
    title,
    `<form>${field}<button>${escapeHtml(title)}</button></form><p role="status"></p>
<script>
document.forms[0].onsubmit = async (event) => {
  event.preventDefault();
  const body = { code: ${JSON.stringify(code).replaceAll('<', '\\u003c')}, ...Object.fromEntries(new FormData(event.target)) };
  const response = await fetch('/auth/${operation}', {
    method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) });
  const { error } = await response.json();
  document.querySelector('[role=status]').textContent = error ? error.message : ${JSON.stringify(done)};
};
</script>`,
  );

/** The pages that mails lead to. */
export const accountPages: GetHandler = ({ rest, query }) => {
  const code = query.get('code') ?? '';
  if (rest === 'verify')
    return form('Confirm your address', 'verifyEmail', code, '', 'Your address is confirmed.');
  if (rest !== 'reset') return null;
  const field = '<label>New password <input name="password" type="password" minlength="6" required></label> ';
  return form('Choose a new password', 'resetPassword', code, field, 'You can now sign in with it.');
};

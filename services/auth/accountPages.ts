import type { GetHandler, Page } from '../http/Call';
import { escapeHtml, htmlPage } from '../http/html';

/** These pages need texts of their own, since the services' errors are worded for the app. */
const REFUSALS = {
  'code-expired': 'This link has expired or was used before.',
  'invalid-email': 'Please enter an e-mail address, or a phone number with its country code.',
  'user-not-found': 'No account has this address or number.',
};

/** The code only takes effect when the form is submitted, since mail programs open links by themselves. */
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
  document.querySelector('[role=status]').textContent =
    error ? (${JSON.stringify(REFUSALS)}[error.code] ?? error.message) : ${JSON.stringify(done)};
};
</script>`,
  );

/** Requests a link that deletes the account. It goes to the account's own address or number. */
export const deletionPage = form(
  'Delete your account',
  'sendDeletionLink',
  '',
  '<label>E-mail address or phone number <input name="contact" required></label> ',
  'We have sent you a link. Open it to delete your account.',
);

/** The pages that links in mails open. */
export const accountPages: GetHandler = ({ rest, query }) => {
  const code = query.get('code') ?? '';
  if (rest === 'verify')
    return form('Confirm your address', 'verifyEmail', code, '', 'Your address is confirmed.');
  if (rest === 'delete')
    return form('Delete your account for good', 'confirmDeletion', code, '', 'Your account is deleted.');
  if (rest !== 'reset') return null;
  const field = '<label>New password <input name="password" type="password" minlength="6" required></label> ';
  return form('Choose a new password', 'resetPassword', code, field, 'You can now sign in with it.');
};

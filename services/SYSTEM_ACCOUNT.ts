/** The account that sends messages from Virel itself. */
export const SYSTEM_ACCOUNT = {
  uid: 'virelSystemAccount0000000001',
  name: 'Virel',
  avatarUrl: '/design/oka-images/webp/misc/virelappicon.webp',
};

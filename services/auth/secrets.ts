/*
 * Makes random tokens, and hashes tokens and passwords for storage. A password becomes `salt:hash`
 * in hex, with a fresh salt, so equal passwords give different strings.
 */
import { createHash, randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';

const derive = promisify<string, Buffer, number, Buffer>(scrypt);

export const makeToken = (): string => randomBytes(32).toString('base64url');

/** Tokens are long and random, so a fast hash without salt is enough. */
export const hashToken = (token: string): string => createHash('sha256').update(token).digest('hex');

export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16);
  return `${salt.toString('hex')}:${(await derive(password, salt, 32)).toString('hex')}`;
}

export async function isPassword(password: string, stored: string): Promise<boolean> {
  const [salt = '', hash = ''] = stored.split(':');
  // `timingSafeEqual` throws if the lengths differ, so `stored` must contain a hash of 32 bytes.
  return timingSafeEqual(await derive(password, Buffer.from(salt, 'hex'), 32), Buffer.from(hash, 'hex'));
}

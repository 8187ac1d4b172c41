import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import { ServiceError } from '../server/ServiceError';

const derive = promisify<string, string, number, Buffer>(scrypt);
const minLength = 6;

/** "salt:hash" of a password, taken as it comes, blanks included. */
export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${(await derive(password, salt, 32)).toString('hex')}`;
}

export async function isPassword(password: string, saltedHash: string | null): Promise<boolean> {
  if (!saltedHash) return false;
  const [salt, hash] = saltedHash.split(':');
  return timingSafeEqual(await derive(password, salt, 32), Buffer.from(hash, 'hex'));
}

/** The hash of a password that somebody chose and typed twice. */
export async function hashNewPassword(password: string, repeated: string): Promise<string> {
  if (password.length < minLength) throw new ServiceError('qi-invalid-password');
  if (password !== repeated) throw new ServiceError('qi-password-mismatch');
  return hashPassword(password);
}

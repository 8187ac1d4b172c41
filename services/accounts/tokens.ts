import { createHash, randomBytes } from 'node:crypto';

/** 32 random bytes as URL-safe text. */
export const newToken = () => randomBytes(32).toString('base64url');

/** Random texts need no salt. */
export const hashToken = (token: string) => createHash('sha256').update(token).digest('hex');

/*
 * Hashes passwords with scrypt as salt:hash, checks typed ones against that form and limits the
 * length of new ones.
 */
import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto'
import { SAMPLE_PASSWORD, type User } from './records/users'

const LENGTH = 32

export function hashPassword(password: string) {
  const salt = randomBytes(16).toString('hex')
  return `${salt}:${scryptSync(password, salt, LENGTH).toString('hex')}`
}

let sampleHash: string | undefined

export function isPassword(user: User, typed: unknown) {
  // A user without a password has the sample one, hashed once at the first check and then reused.
  sampleHash ??= hashPassword(SAMPLE_PASSWORD)
  const [salt = '', hash = ''] = (user.password ?? sampleHash).split(':')
  // Both sides must be LENGTH bytes, as timingSafeEqual throws on unequal lengths.
  return timingSafeEqual(scryptSync(String(typed), salt, LENGTH), Buffer.from(hash, 'hex'))
}

export const isAllowed = (password: unknown): password is string =>
  typeof password === 'string' && password.length >= 8 && password.length <= 16

/*
 * Checks that filling grows with the length of the reply: double the input may take 2.3 times as
 * long.
 */
import type { Bench } from './parts/Bench'

export default {
  name: 'login.double',
  place: 'node',
  limit: 2.3,
  ours: 'the store filled from a reply of double length',
  bare: 'the store filled',
  async prepare() {
    const { filling, loginReply } = await import('./parts/logins')
    return { ours: filling(loginReply(2)), bare: filling(loginReply()) }
  },
} satisfies Bench

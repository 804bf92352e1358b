/*
 * Compares filling the store from a login reply with merely parsing it; both sides start from one
 * and the same string.
 */
import type { Bench } from './parts/Bench'

export default {
  name: 'login.fill',
  place: 'node',
  limit: 5,
  ours: 'the store filled with 2,000 buildings, 1,000 units and 1,000 items',
  bare: 'JSON.parse of the same reply',
  async prepare() {
    const { filling, loginReply } = await import('./parts/logins')
    const text = loginReply()
    return { ours: filling(text), bare: () => JSON.parse(text) }
  },
} satisfies Bench

import { int, text } from '../columns'
import { table } from '../Table'

/** Mail templates, and the platforms on which their rewards may be claimed; empty is all. */
export default table('mail', { id: int, reward_plat: text }, [
  // These three carry a place: text, "[", x, "[", y.
  { id: 11001 },
  { id: 11002 },
  { id: 11003 },
  { id: 14001, reward_plat: 'appios|appandroid' },
])

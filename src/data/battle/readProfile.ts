import type { ReportPlayer } from '#/protocol/battle'
import type { Profile } from '#/protocol/profile'
import { JSON_PARSE } from '@/core/tools/values/texts'

/** Reports bring a player's profile as a record or as its JSON text. */
export const readProfile = (info: ReportPlayer['playerInfo']): Profile | null =>
  typeof info === 'string' ? JSON_PARSE(info) : (info ?? null)

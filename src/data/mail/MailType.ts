import type { ValueOf } from '@/core/const'

/** What a mail tells of. Its tab and its panel follow from it. */
export const MailType = {
  /** From one player to another. */
  type_owner: 1,
  type_system: 2,
  type_war: 3,
  /** As a tab: the mails to keep, of whatever kind. */
  type_store: 4,
  type_challenge: 5,
  type_collect: 6,
  type_boss: 7,
  type_scout: 8,
  type_alliance: 9,
  type_new_battle_report: 10,
  type_attack_monster: 11,
  type_AssemblyBoss: 12,
  type_throne_attack: 13,
  /** A reward for paying, which only some platforms give. */
  type_plat_pay_reward: 14,
} as const
export type MailType = ValueOf<typeof MailType>

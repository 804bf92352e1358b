import type { Mail } from '#/protocol/mail'
import { SETTING } from '@/core/const/settings'
import { MailType } from '@/data/mail/MailType'
import { fight } from '../battle/fight'
import { dailySlice } from '../core/dailySlice'
import { Refusal } from '../core/refusals'
import { setting, settingList } from '../core/settings'
import { mailLeftovers } from '../mail/leftovers'
import { mailReport } from '../mail/reports'
import { progressOf } from '../player/progress'
import type { Errand } from '../world/marches/Errand'
import type { March } from '../world/marches/March'
import { BOSS, WorldBoss } from './WorldBoss'

const FREE = setting(SETTING.worldBossFreeAttacks)
/** In gold, in the order in which a player buys further attacks on one day. */
export const PRICES = settingList(SETTING.worldBossAttackPrices)

/**
 * The client asks for these whenever it shows them, so nothing is pushed at midnight. A boss may leave before the player
 * has made the attacks that he has bought: he gets their gold back.
 */
export const attacksOf = dailySlice(
  () => ({ fought: 0, bought: 0 }),
  (player, { fought, bought }) => {
    const used = Math.max(0, fought - FREE)
    const refunds = PRICES.slice(used, bought).map(gold => ({ resource: { gold } }))
    mailLeftovers(player, '102528', refunds, 'boss_attacks_left')
  },
)

export const attack: Errand<WorldBoss> = {
  accepts: tile => tile instanceof WorldBoss,

  check(player, boss, world) {
    const { fought, bought } = attacksOf(player)
    const underWay = world.marches.to(boss).filter(({ owner }) => owner === player).length
    if (progressOf(player).level < BOSS.player_level) throw new Refusal('alliance_120530')
    if (fought + underWay >= FREE + bought) throw new Refusal('101030')
    return { energy: BOSS.cost_energy, itemId: BOSS.id }
  },

  arrive(march) {
    strike(march)
    attacksOf(march.owner).fought++
  },
}

/** An army attacks the boss, and its owner gets the report. */
export function strike(
  {
    owner,
    force,
    target: boss,
    from,
    to,
  }: Pick<March<WorldBoss>, 'owner' | 'force' | 'target' | 'from' | 'to'>,
  battle = fight,
  fields: Partial<Mail> = {},
): void {
  const { hp } = boss
  const outcome = boss.meet(force, battle)
  const report = { battle: outcome.battle, pveId: BOSS.pve_monster, pointStr: to, srcPointStr: from }
  const itemStr = [outcome.damage, boss.id, hp]
  mailReport([owner], MailType.type_boss, report, { itemStr, ...fields })
}

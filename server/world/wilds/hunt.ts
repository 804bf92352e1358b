import { lesson } from '#/content/tables/curves'
import { monsterId } from '#/content/tables/world/groups'
import monster from '#/content/tables/world/monster'
import monster_group from '#/content/tables/world/monster_group'
import pve_monster from '#/content/tables/world/pve_monster'
import type { Reward } from '#/protocol'
import { NBattleReportType } from '@/core/const/battle'
import { MailType } from '@/data/mail/MailType'
import { Random } from '@/framework/tool/FWSTool'
import { wildForce } from '../../battle/forces'
import type { Player } from '../../core/Player'
import { coinsFor } from '../../home/income'
import { progressOf } from '../../player/progress'
import { give } from '../../player/rewards'
import { isOfUse } from '../../science/plans'
import { clash } from '../marches/clash'
import type { Errand } from '../marches/Errand'
import { LEVEL_OFFSETS, Monster } from './Monster'
import { countVictory } from './victories'

/** The strongest monsters that a player meets pay the income of so many minutes, and one part in so many of a level. */
const MINUTES = 5
const EXPERIENCE = 20
/**
 * What is left of that for each level that a monster is weaker. "Go" leads to one that is beaten safely, for the same
 * energy: by the income and experience of its own level it would pay a seventh.
 */
const WEAKER = 0.9

/** An attack on an ordinary monster. */
export const hunt: Errand<Monster> = {
  accepts: tile => tile instanceof Monster,

  check: (player, monster) => ({
    energy: monster_group.row(monster.group).cost_energy,
    itemId: monster.group,
    level: monster.levelFor(player),
  }),

  arrive(march) {
    const { owner, target, terms, world } = march
    const level = terms.level!
    const row = monster.row(monsterId(target.group, level))
    const won = clash(march, {
      fightType: NBattleReportType.PvM,
      defenders: [wildForce(pve_monster.row(row.monster_level).enemy_config)],
      mailType: MailType.type_attack_monster,
      report: { pveId: row.id },
      onVictory() {
        world.wilds.remove(target)
        countVictory(owner, level)
        return give(owner, lootOf(owner, target.group, level))
      },
    })
    owner.push('MARCH_ATTACKMONSTER_FINISH', { result: Number(won), pveId: row.id })
  },
}

function lootOf(owner: Player, group: number, level: number): Reward {
  const drops = monster_group.row(group).drop_client.split('|').map(Number)
  const itemId = Random.getArray(drops.filter(one => isOfUse(owner, one)))!
  const strongest = progressOf(owner).level + Math.max(...LEVEL_OFFSETS)
  const share = WEAKER ** (strongest - level)
  return {
    resource: { coin: Math.round(share * coinsFor(owner, MINUTES, strongest)) },
    exp: Math.ceil((share * lesson(strongest)) / EXPERIENCE),
    items: [{ itemId, itemCount: 1 }],
  }
}

/*
 * Brings rewards from table rows and server replies into one ClientCommonReward, from which the
 * lists are made. A row's packed columns are split into pairs, and its coins may grow with the
 * player's income; a reply already carries its entries as objects. `convertCommonRewardToArr`
 * flattens the record into entries, while `getRewardsArr` makes named lines and leaves out the
 * kinds that are not displayed. The class keeps no state, but scaled coins depend on the user data
 * at the moment of conversion.
 */
import type { ItemAmount, Reward, RewardRow } from '#/protocol/rewards'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { roundUp } from '@/core/tools/rules/prices'
import { X } from '@/framework/errors'
import { service } from '@/framework/service'
import { NumUtil, Obj } from '@/framework/tool'
import {
  type ClientCommonReward,
  entry,
  RESOURCE_KEYS,
  type RewardBaseItem,
  resourceOf,
  resources,
} from './ClientCommonReward'

const { ResourceNameConst, ResourceType } = GameDefine

/** One line of a reward as lists show it. */
export interface RewardLine {
  type: GameDefine.ResourceType
  id: number
  count: number
  name: string
}

/** The resources that are shown, in their order. */
export const SHOWN_RESOURCES = ['energy', 'coin', 'gold', 'wood', 'oil', 'exp'] as const
/**
 * Typed as unknown so that `includes` accepts a plain number in `isResourceType`.
 */
const SHOWN_TYPES: readonly unknown[] = SHOWN_RESOURCES.map(resourceOf)

/** In units of ten seconds: the income that a scaled coin reward promises, and the least share of a building's. */
const UNIT = 10
const LEAST_SHARE = 0.15
const MAKES_COINS = 1

/** Converts table and server rewards into one common record, and into display lists. */
export class RewardConverter {
  convertClientConfigRewardToCommonRewardById(id?: number | string | null): ClientCommonReward | null {
    // An empty id is not looked up; like an id without a row, it gives null.
    const row = Obj.isEmpty(id) ? undefined : TABLE.getTableDataById('reward', String(id))
    return row ? this.convertClientConfigRewardToCommonReward(row) : null
  }

  /** Converts a row of the table "reward". */
  convertClientConfigRewardToCommonReward(row: RewardRow): ClientCommonReward {
    const reward: ClientCommonReward = {
      ...resources(name => Number.parseFloat(String(row[name] ?? 0))),
      items: counted(row.item, row.num, ResourceType.Item),
      armys: counted(row.army_id, row.army_num, ResourceType.Army),
      buildings: counted(row.building, row.building_num, ResourceType.Building),
    }
    // The scaled coins come on top of the fixed amount in the row's coin column.
    reward.coin.count += this.getNewRewardCoin(row)
    const random = randomResources(row)
    return random.length > 0 ? { ...reward, randomResources: random } : reward
  }

  /** The coins that follow the player's income: "1|6" is a minute of it. */
  getNewRewardCoin({ newReward }: Pick<RewardRow, 'newReward'>): number {
    // "1|6" gives the kind "1" and 6 units, which is 60 seconds. An empty cell gives an empty kind
    // and therefore 0 coins.
    const [kind, units] = String(newReward ?? '').split('|')
    if (kind !== '1' || units === undefined) return 0
    const user = service('userData')
    const seconds = UNIT * Number.parseInt(units, 10)
    const income = user.getPerSecondCoin() * seconds
    // The first coin-producing building of the player's own level sets the lower limit, which
    // keeps the reward from shrinking to nothing when the income is low.
    const house = TABLE.getTableByKey('building', 'produce_type', MAKES_COINS, 'level', user.Level)?.[0]
    // With a `para` of 600 and a `produce_time` of 60 the building makes 10 a second, and 0.15 of
    // that is 1.5. Over 60 seconds this promises at least 90 coins, even if an income of 1 a
    // second would give 60. The check on `produce_time` avoids a division by zero.
    const least = house && house.produce_time > 0 ? (house.para / house.produce_time) * LEAST_SHARE : 0
    return roundUp(Math.max(income, least * seconds))
  }

  /** Converts the reward in a server reply. */
  convertServerRewardToCommonReward(data: Reward): ClientCommonReward {
    const amount = (name: keyof NonNullable<Reward['resource']>) => data.resource?.[name] ?? 0
    // Entries without an id or a count are dropped, and a missing list becomes an empty one.
    const list = (entries: ItemAmount[] | undefined, type: GameDefine.ResourceType) =>
      (entries ?? [])
        .filter(({ itemId, itemCount }) => !Obj.isEmpty(itemId) && !Obj.isEmpty(itemCount))
        .map(({ itemId, itemCount }) => entry(type, itemCount, Number(itemId)))
    // A reply carries exp and energy at its top level and the other resources under `resource`, so
    // the two are read from different places. What is missing counts as 0.
    return {
      ...resources(name => (name === 'exp' || name === 'energy' ? (data[name] ?? 0) : amount(name))),
      honor: entry(ResourceType.Honor, amount('honor')),
      items: list(data.items, ResourceType.Item),
      armys: list(data.armys, ResourceType.Army),
      buildings: list(data.build, ResourceType.Building),
    }
  }

  convertCommonRewardToArr(reward: ClientCommonReward): RewardBaseItem[] {
    const { items, armys, buildings, randomResources = [] } = reward
    // Only resources are filtered by count here; the other entries are passed on even at 0.
    // `honor` is not among the keys and so is left out.
    const given = RESOURCE_KEYS.map(name => reward[name]).filter(one => one?.count > 0)
    return [...given, ...items, ...armys, ...buildings, ...randomResources]
  }

  /** What is shown of a reward: units, resources, items. */
  getRewardsArr(reward: ClientCommonReward): RewardLine[] {
    // An entry whose row is missing still gets a line, with an empty name.
    const named = (table: 'army' | 'item' | 'building') => (one: RewardBaseItem) =>
      line(one, one.configId, TABLE.getTableDataById(table, String(one.configId))?.name ?? '')
    // Buildings, soil and random resources get no line. A resource line uses its type as its id,
    // since its `configId` is -1.
    return [
      ...reward.armys.map(named('army')),
      ...SHOWN_RESOURCES.map(name => reward[name]).map(one =>
        line(one, one.rewardType, LOCAL.getText(ResourceNameConst[one.rewardType]!)),
      ),
      ...reward.items.map(named('item')),
    ].filter(({ count }) => count > 0)
  }

  /**
   * An id without a reward gives an empty list, so callers need no check for null.
   */
  getRewardsArrById(id: number | string): RewardLine[] {
    const reward = this.convertClientConfigRewardToCommonRewardById(id)
    return reward ? this.getRewardsArr(reward) : []
  }

  /**
   * True only for the displayed resources; soil, for one, is not among them.
   */
  isResourceType(type: number): boolean {
    return SHOWN_TYPES.includes(type)
  }
}

const line = ({ rewardType, count }: RewardBaseItem, id: number, name: string): RewardLine => ({
  type: rewardType,
  id,
  count,
  name,
})

/** The ids and counts of two packed lists: "1001|1002" and "5|2". */
function counted(ids: unknown, counts: unknown, type: GameDefine.ResourceType): RewardBaseItem[] {
  return pairs(ids, counts).map(([id, count]) => entry(type, NumUtil.toInt(count), NumUtil.toInt(id)))
}

function randomResources({ resource, resource_num }: RewardRow): RewardBaseItem[] {
  // Names match in any case, so "Coin" finds coin. An unknown name is logged and its pair dropped,
  // while the remaining pairs are kept.
  return pairs(resource, resource_num).flatMap(([name, count]) => {
    const type = resourceOf(name.toLowerCase())
    if (!type) X.warn('(RewardController) no such resource:', name)
    return type ? [entry(type, Number.parseFloat(count))] : []
  })
}

/**
 * Pairs by position and stops at the shorter list: "1001|1002|1003" with "5|2" gives 1001 with 5
 * and 1002 with 2. If either side is empty there are no pairs.
 */
function pairs(left: unknown, right: unknown): [string, string][] {
  // A cell with a single id may be a number, so both sides become text before they are split.
  const [names, values] = [left, right].map(list => String(list ?? ''))
  if (!names || !values) return []
  const others = values.split('|')
  return names
    .split('|')
    .slice(0, others.length)
    .map((name, i) => [name, others[i]!])
}

import { GameDefine } from '@/core/const'

const { ResourceType } = GameDefine

/** One entry of a reward. */
export interface RewardBaseItem {
  rewardType: GameDefine.ResourceType
  /** The row of an item, army or building; -1 for a resource. */
  configId: number
  count: number
  serverId: number
}

const RESOURCES = {
  coin: ResourceType.Coin,
  wood: ResourceType.Wood,
  oil: ResourceType.Oil,
  soil: ResourceType.Soil,
  gold: ResourceType.Gold,
  energy: ResourceType.Energy,
  exp: ResourceType.Exp,
} as const

type Resource = keyof typeof RESOURCES

/** A whole reward, from a table's row or from the server. An entry's count may be 0. */
export interface ClientCommonReward extends Record<Resource, RewardBaseItem> {
  /** Only from the server, and never shown. */
  honor?: RewardBaseItem
  items: RewardBaseItem[]
  armys: RewardBaseItem[]
  buildings: RewardBaseItem[]
  /** Only from a row that has some. */
  randomResources?: RewardBaseItem[]
}

export const RESOURCE_KEYS = Object.keys(RESOURCES) as Resource[]

/** The kind that "gold" names, or nothing for a word that names none. */
export const resourceOf = (name: string): GameDefine.ResourceType | undefined =>
  Object.hasOwn(RESOURCES, name) ? RESOURCES[name as Resource] : undefined

export const entry = (rewardType: GameDefine.ResourceType, count: number, configId = -1): RewardBaseItem => ({
  rewardType,
  configId,
  count,
  serverId: -1,
})

export const resources = (countOf: (name: Resource) => number) =>
  Object.fromEntries(RESOURCE_KEYS.map(name => [name, entry(RESOURCES[name], countOf(name))])) as Record<
    Resource,
    RewardBaseItem
  >

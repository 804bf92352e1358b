import { GameDefine } from '@/core/const'
import { type PlayerKind, slice } from '../core/Player'
import { seconds } from '../core/time'

const { EnergyType } = GameDefine

/** Starting amounts: enough for the next area and a few buildings, and practically unlimited for a rich player. */
const COINS: Record<PlayerKind, number> = { new: 100, finished: 2_640_000, rich: 9e14 }
const GOLD: Record<PlayerKind, number> = { new: 50, finished: 1560, rich: 100_000 }
const ORES: Record<PlayerKind, number> = { new: 0, finished: 2400, rich: 500_000 }

/** Points return one by one; an energy that returns only with the day has 0 seconds. */
const energy = (type: GameDefine.EnergyType, pointMax: number, restoreSec: number) => ({
  type,
  point: pointMax,
  syncTime: seconds(),
  restoreSec,
  restorePoint: Number(restoreSec > 0),
  pointMax,
  buyTimes: 0,
})

/** What a player can spend, under the names that clients are told. */
export const meansOf = slice(({ kind }) => ({
  resources: {
    coin: COINS[kind],
    gold: GOLD[kind],
    wood: 0,
    oil: 0,
    oila: ORES[kind],
    metal: ORES[kind],
    soil: ORES[kind],
    coal: ORES[kind],
    honor: kind === 'new' ? 0 : 300,
    jungong: 0,
  },
  energies: [
    energy(EnergyType.Action, 100, 300),
    energy(EnergyType.CITY_DEF, 3, 3600),
    energy(EnergyType.BUY_COIN, 10, 0),
    energy(EnergyType.ALLIANCE_DONATE_NUM, 20, 1200),
    energy(EnergyType.ALLIANCE_BUILDING_DONATE_NUM, 20, 1200),
  ],
}))

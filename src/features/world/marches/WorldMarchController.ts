import { MarchState, MarchType } from '@/core/world'
import { DATA } from '@/data'
import type { Point } from '@/engine'
import { MARCH_SHOW_BATTLE_EFFECT_INTERVAL, MARCH_TIMEOUT_DELETE_DELAY } from '../WorldMapCommon'
import type { MarchRecord } from './MarchRecord'

export interface MarchProgress {
  curPos: Point
  /** 0 to 1. */
  rate: number
  /** Seconds of the whole leg. */
  totalTime: number
}

const FIGHTING: readonly MarchType[] = [
  MarchType.BATTLE,
  MarchType.ATTACK_MONSTER,
  MarchType.ATTACK_NPC_CITY,
  MarchType.ATTACK_WORLDBOSS,
]
const UNSEEN: readonly MarchState[] = [
  MarchState.INIT,
  MarchState.ARRIVED_HOME,
  MarchState.GATHERING,
  MarchState.RALLY_ASSEMBLED,
  MarchState.GARRISON,
  MarchState.OCCUPY,
]
const DRAWN = [
  'marchState',
  'marchType',
  'marchStartTime',
  'marchArrive',
  'returnStartTime',
  'returnArriveTime',
  'begin_bx',
  'begin_by',
  'begin_bk',
  'target_tx',
  'target_ty',
  'target_tk',
] as const

/** What follows from a march's record and the server's clock. */
export const WorldMarchController = {
  getCurMarchProgress(march: MarchRecord): MarchProgress {
    const { screenStartX: x, screenStartY: y, screenEndX, screenEndY, beginTime, endTime } = march
    const now = DATA.ServerFloatTime
    const totalTime = endTime - beginTime
    const waits = march.marchState === MarchState.RALLY_ASSEMBLED || now < beginTime
    const rate = waits ? 0 : now < endTime ? (now - beginTime) / totalTime : 1
    return { curPos: { x: x + (screenEndX - x) * rate, y: y + (screenEndY - y) * rate }, rate, totalTime }
  },

  /** Whether a battle effect takes the army's place at the end of this leg. */
  isShowBattleEffect: (march?: MarchRecord): boolean =>
    march?.marchState === MarchState.MARCHING && FIGHTING.includes(march.marchType),

  /** Whether the battle effect has taken the army's place by now. */
  isInBattle: (march: MarchRecord, { rate, totalTime }: MarchProgress): boolean =>
    (1 - rate) * totalTime <= MARCH_SHOW_BATTLE_EFFECT_INTERVAL &&
    WorldMarchController.isShowBattleEffect(march),

  /** The march has ended a while ago, and the server has said nothing. */
  checkDelayDelete: (march?: MarchRecord): boolean =>
    march?.endTime !== undefined && DATA.ServerFloatTime - march.endTime >= MARCH_TIMEOUT_DELETE_DELAY,

  CanSpeedUp: (state: MarchState): boolean => state === MarchState.MARCHING || state === MarchState.RETURNING,

  checkCanReturn(march?: MarchRecord): boolean {
    if (!march || march.marchState === MarchState.RETURNING) return false
    return march.marchState !== MarchState.MARCHING || march.marchType !== MarchType.ALLIANCE_RALLY_BATTLE
  },

  checkNeedUpdateView: (known: MarchRecord, fresh: MarchRecord): boolean =>
    DRAWN.some(field => known[field] !== fresh[field]),

  /** Whether a march in this state has a line and an army on the map. */
  logicCheckMarchShow: ({ marchState, marchType }: MarchRecord): boolean =>
    !UNSEEN.includes(marchState) &&
    (marchState !== MarchState.ARRIVED || marchType !== MarchType.ALLIANCE_REINFORCE),

  clientCheckMarchShow: (march: MarchRecord): boolean => !march.clientDelayMark,

  isShown: (march: MarchRecord): boolean =>
    WorldMarchController.logicCheckMarchShow(march) && WorldMarchController.clientCheckMarchShow(march),

  checkMarchDeleteCompletely: (march: MarchRecord): boolean => march.marchState === MarchState.ARRIVED_HOME,

  isOwn: (march: Pick<MarchRecord, 'uid'>): boolean => Number(march.uid) === Number(DATA.UserData.UID),
}

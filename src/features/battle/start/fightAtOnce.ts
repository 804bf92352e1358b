// The battles that the server fights while the screen waits.
import type { ReplyOf } from '#/protocol'
import type { ArmyList, OldSide } from '#/protocol/battle'
import type { Id } from '#/protocol/core'
import { GameDefine, MvcMsgs } from '@/core/const'
import { NBattleReportDataType } from '@/core/const/battle'
import { PlayerInfoTool } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import {
  BattleArmyData,
  BattleData,
  type BattleExtras,
  BattleItemData,
  BattleScene,
  BattleType,
  isWinner_Report,
} from '@/data/battle'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { NET, type Reply, RequestId, SingleRequest } from '@/net'
import { NBattleDisplayObjectFacade as facade } from '../display/NBattleDisplayObjectFacade'
import { NBattleMsgs } from '../messages/NBattleMsgs'
import { closeScreen, editAgain, refuse, whileOpen } from './screen'

declare module '@/framework/events' {
  interface EventValues {
    /** The player had left the battle screen by the time the server answered. */
    AreaWonUnseen: [areaId: number]
  }
}

/** The player may start again when no answer comes: one fight for an area is paid and seen at a time. */
const fights = new SingleRequest()

export function start_PVE_OBSTACLE(
  { levelId, areaId = 0 }: BattleExtras,
  armyList: Id[],
  heroList: number[],
): boolean {
  if (!levelId) return false
  const { UserData } = DATA
  if (fights.holdsBack(areaId)) return false
  if (UserData.actionEnergy < levelId.pve_level.cost_energy) return refuse('100182')
  const { pveId } = levelId
  const battleId = String(pveId)
  if (UserData.FunctionOn(GameDefine.FunctionKey.chapter_battle_replace)) {
    NBattleMsgs.send('NBattle_DataBiz', { otherData: { levelId, areaId } })
    const answered = whileOpen<[Reply<ReplyOf<'NBATTLE_START_PVE_OBSTACLE'>>]>(
      ({ data }) => {
        if (!data?.battle) return editAgain()
        NBattleMsgs.send('NBattle_ReportData', { type: NBattleReportDataType.PvE, data })
        service('analytics').PostExtraAction('BattleEnd', { battleId, result: String(data.battle.result) })
      },
      ({ data }) => data?.battle && isWinner_Report(data.battle) && winUnseen(Number(areaId)),
    )
    const order = { pveId, armyList, areaId, heroList }
    fights.send(RequestId.NBATTLE_START_PVE_OBSTACLE, order, answered, areaId)
  } else {
    // Nothing plays a reply of the old format.
    NET.send(RequestId.STARTA_PVE_OBSTACLE, { pveId, armyList, areaId }, whileOpen(editAgain))
  }
  service('analytics').PostExtraAction('BattleStart', { battleId })
  return true
}

/** Whether the server has yet to say how a fight for an area has ended. */
export const isUndecided = (): boolean => fights.isWaiting

/** The player left the formation before the answer came. He may have opened it again: that screen ends with the fight. */
function winUnseen(areaId: number) {
  const setup = DATA.CurBattleData
  const isBack = setup?.Type === BattleType.PVE_OBSTACLE && Number(setup.otherData?.areaId) === areaId
  if (!isBack || !facade.active) return EVENT.emit('AreaWonUnseen', areaId)
  // The island reads this mark when the screen closes.
  setup.CurBattleWin = true
  closeScreen()
}

/** The alliance challenge, whose reply has a report of the old format. */
export function start_PVP_Alliance({ rank = 0 }: BattleExtras, armyList: ArmyList): boolean {
  NET.send(
    RequestId.ALLIANCE_PVP,
    { rank, armyList },
    whileOpen(({ data }) => {
      editAgain()
      if (!data) return
      MvcMsgs.send(MvcMsgs.Names.ALLIANCE_ROLE_CHALLENGE_RESULT, data)
      const { battle, battleStep: step, vicUid } = data.fightProcessJson ?? {}
      if (!battle) return void closeScreen()
      const result = Number(String(vicUid) === String(DATA.UserData.UID))
      const [attacker, defender] = [oldSide(battle.attacker), oldSide(battle.defender)]
      DATA.CurBattleData = new BattleData(BattleType.REPLAY, attacker, defender, { step, result })
    }),
  )
  return true
}

function oldSide({ playerUid, playerInfo, unitArray = [] }: OldSide): BattleItemData {
  const avatar = playerInfo ? PlayerInfoTool.getAvatarUrlFromTPlayerInfo(playerInfo) : null
  const armys = unitArray.map(({ armyId, id }) => new BattleArmyData(armyId, id))
  return new BattleItemData(
    playerUid,
    GameTools.getPlayerDisplayName(playerInfo),
    BattleScene.Land,
    null,
    avatar,
    armys,
  )
}

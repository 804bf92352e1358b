import type { AreaBattleReply, Battle } from '#/protocol/battle'
import { GameDefine } from '@/core/const'
import { NBattleReportDataType, NBattleStates } from '@/core/const/battle'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { BattleData, type BattleExtras, BattleType, isWinner_Report } from '@/data/battle'
import { type FMessage, FMessageConnectionAbstract } from '@/framework/messages'
import { provide, service, serviceInUse } from '@/framework/service'
import { UI } from '@/ui'
import { NBattleModel } from '../formation/NBattleModel'
import { AT_ONCE, NBattleMsgs } from '../messages/NBattleMsgs'
import { BattleReport } from '../report/BattleReport'
import { scriptFirstBattle } from './firstBattle'
import { ReportConverter } from './ReportConverter'
import type { ResultBattle } from './steps'

/** Replaces the formation's setup by the report's. The sides keep their names and portraits, which a report lacks. */
function takeOver(battle: Battle, type: BattleType, extras?: BattleExtras): BattleData {
  const before = DATA.CurBattleData
  const parsed = new BattleReport(battle).parseBattleData()
  const side = (name: 'Attacker' | 'Defender') => {
    const { itemName, iconUrl, wxUrl } = (before ?? parsed)[name]
    return { ...parsed[name], itemName, iconUrl, wxUrl }
  }
  const setup = new BattleData(type, side('Attacker'), side('Defender'), extras)
  setup.CurBattleWin = parsed.CurBattleWin
  DATA.CurBattleData = setup
  return setup
}

/** Plays a battle's report, from a mail or from the reply to a fight for an area, and keeps the replay's speed. */
export class PvPBattleController extends FMessageConnectionAbstract {
  /** The setup's extras of the last fight for an area. */
  otherData: BattleExtras | undefined
  private TIME_LINE_RATE = 1
  private cachedResultBattle: ResultBattle = {}

  static getInstance(): PvPBattleController {
    return service('battleReports')
  }

  /** Opens the battle screen, which plays the report as soon as it connects this controller. */
  replay(battle: Battle, pveId?: number): void {
    if (serviceInUse('battleView')?.active) return
    this.cachedResultBattle = {}
    BattleReport.current = new BattleReport(battle, pveId)
    BattleReport.current.parseBattleData()
    UI.OpenUI('BattleMainPanel')
  }

  override onConnect(): void {
    this.startProcess()
  }

  override onDisconnect(): void {
    BattleReport.current = null
    GameTools.SetTimeScale(1)
  }

  GetTimeLine(): number {
    return this.TIME_LINE_RATE
  }

  /** Queues the whole battle. Its pace comes from how long the receivers hold each message. */
  startProcess(): void {
    const report = BattleReport.current
    if (!report) return
    const resultBattle = this.cachedResultBattle
    NBattleModel.instance.state = NBattleStates.START
    NBattleMsgs.send('NBattle_Start')
    new ReportConverter(report).convert()
    const curBattleResult = isWinner_Report(report.battle) ? 1 : 0
    NBattleMsgs.send('NBattle_Result', {
      resultBattle,
      curBattleResult,
      engryBattleEnd: resultBattle.energyBattleEnd,
    })
  }

  onFMessage_NBattle_ReportData({ data: { type, data } }: FMessage<'NBattle_ReportData'>): boolean {
    if (type === NBattleReportDataType.PvE) this.takeAreaBattle(data)
    else if (type === NBattleReportDataType.PvR) this.takeRankBattle(data)
    else return true
    const { attacker, defender } = BattleReport.current!.battle
    NBattleMsgs.send(
      'NBattle_SetCellPosList',
      { a: attacker.attackPointNum, d: defender.attackPointNum },
      AT_ONCE,
    )
    NBattleMsgs.send('NBattle_ClearBattleArmys', { a: true, d: true }, AT_ONCE)
    this.startProcess()
    return true
  }

  onFMessage_NBattle_DataBiz({ data }: FMessage<'NBattle_DataBiz'>): boolean {
    this.otherData = data.otherData
    return true
  }

  onFMessage_NBattle_TimeZoom({ data }: FMessage<'NBattle_TimeZoom'>): boolean {
    const { BATTLE_SPEED_LOW_SPEED: low, BATTLE_SPEED_HIGH_SPEED: high } = NBattleModel
    this.TIME_LINE_RATE = Math.min(Math.max(data, low), high)
    GameTools.SetTimeScale(this.TIME_LINE_RATE)
    return true
  }

  private takeAreaBattle({ battle, energy, reward }: AreaBattleReply) {
    NBattleModel.instance.myMaxArmysNum = battle.attacker.attackPointNum
    this.otherData = DATA.CurBattleData?.otherData
    const setup = takeOver(battle, BattleType.PVE_OBSTACLE, this.otherData)
    BattleReport.current = new BattleReport(setup.isFirstBattle ? scriptFirstBattle(battle) : battle)
    this.cachedResultBattle = { energyBattleEnd: energy, reward }
    // The energy is spent also when the player loses, or leaves before the result.
    if (energy >= 0) DATA.UserData.setEnergy(GameDefine.EnergyType.Action, energy)
  }

  private takeRankBattle({ battle }: AreaBattleReply) {
    BattleReport.current = new BattleReport(battle)
    takeOver(battle, BattleType.PVP_MilitaryRank)
    this.cachedResultBattle = { energyBattleEnd: -1 }
  }
}

export const getTimeLineRate = (): number => PvPBattleController.getInstance().GetTimeLine()

/** Replays the report of a mail. */
export const replay = ({ reportContent }: { reportContent: { battle: Battle; pveId?: number } }): void =>
  PvPBattleController.getInstance().replay(reportContent.battle, reportContent.pveId)

provide('battleReports', () => new PvPBattleController())

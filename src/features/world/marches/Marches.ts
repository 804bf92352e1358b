import type { ParamsOf, PushOf } from '#/protocol'
import type { ServerMarch } from '#/protocol/marches'
import { SceneName } from '@/boot/scenes'
import { EventId, GameDefine } from '@/core/const'
import { send } from '@/core/const/messages/WorldMapMsgs'
import { TABLE } from '@/core/table'
import { type Coord, MarchState, MarchType } from '@/core/world'
import { DATA } from '@/data'
import { eachEntry } from '@/data/store'
import { EVENT } from '@/framework/events'
import { type FMessage, FMessageConnectionAbstract } from '@/framework/messages'
import { service, singleton } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip } from '@/ui'
import { isAt } from '@/ui/slots'
import { type MarchRecord, marchRecordOf } from './MarchRecord'
import { WorldMarchController as rules } from './WorldMarchController'

type Formation = ParamsOf<'MARCH_WORLD_POINT'>

/** For `getWorldPosByCoord`: the middle of what stands on the tile. */
const RAISED = 1
const VICTORY = 1
/** The groups of monsters that the search offers. */
const SEARCHED = [1, 2, 3]

/** The marches that the client knows of: the player's own, and those that cross the loaded part of the map. */
export class Marches extends FMessageConnectionAbstract {
  readonly march = new Map<string, MarchRecord>()
  /** The ids of the player's own. They outlast their records, which go when the map is left. */
  readonly myMarch = new Set<string>()
  myMarchNum = 0
  /** The march whose details open as soon as its army is drawn. */
  clickUIMyMarchId = ''
  private limitBeforeBuffs = 1

  constructor() {
    super()
    this.connect()
  }

  purge(): void {
    this.disconnect()
  }

  get myMarchNumMAX(): number {
    return DATA.UserData.Buff.getValueWithBuff(this.limitBeforeBuffs, GameDefine.BuffType.MarchSize, true)
  }

  /** The known records of the player's own marches, oldest first; ids that are no numbers come last. */
  get ownMarches(): MarchRecord[] {
    return [...this.myMarch].flatMap(id => this.march.get(id) ?? []).sort((a, b) => ageOf(a) - ageOf(b) || 0)
  }

  /** One of the player's own marches whose target is this tile, also on its way back. */
  ownMarchTo(tile: Coord): MarchRecord | undefined {
    return this.ownMarches.find(march => goesTo(march, tile))
  }

  /** The id of the player's march that occupies this tile; empty without one. */
  getMarchIdByPos(x: number, y: number): string {
    const march = this.ownMarches.find(one => one.marchState === MarchState.OCCUPY && goesTo(one, { x, y }))
    return march?.marchId ?? ''
  }

  /** The march that gathers there, whoever owns it. */
  gatheringAt(tile: Coord): MarchRecord | undefined {
    return [...this.march.values()].find(
      march => march.marchState === MarchState.GATHERING && goesTo(march, tile),
    )
  }

  loginInitMyMarchNum(myMarchNum: number, maxMarchNum: number): void {
    this.myMarchNum = myMarchNum
    this.limitBeforeBuffs = maxMarchNum
    send('WorldMapUIMyMarchUpdate')
  }

  /** Sends an army off. The march itself comes as a push. */
  worldMapMarch(
    marchType: MarchType,
    { x, y }: Coord,
    armyList: Formation['armyList'],
    armyListNew: Formation['armyListNew'],
    heroList: Formation['heroList'],
  ): void {
    NET.send(RequestId.MARCH_WORLD_POINT, { marchType, x, y, armyList, armyListNew, heroList }, reply => {
      reply.explain('100488')
      // The server has named its reason; this says what it means for the army.
      if (reply.hasReason) tip('100488')
      if (reply.ok && marchType === MarchType.GATHER_RESOURCE) tip('100487')
    })
  }

  askForOwnMarches(ended?: () => void): void {
    NET.send(RequestId.GET_ALL_MY_MARCH_INFO, {}, ({ data }) => {
      ended?.()
      eachEntry(data?.marches, 'marches', march => this.worldMarchDataHandler(march))
    })
  }

  worldMarchDataHandler(data?: { marchInfo?: ServerMarch }): void {
    const info = data?.marchInfo
    if (info?.begin?.bk == null || info.target?.tk == null) return
    const model = service('worldMapModel')
    const fresh = marchRecordOf(info, (tile, serverId) => model.getWorldPosByCoord(tile, serverId, RAISED))
    const { marchId } = fresh
    const known = this.march.get(marchId)
    const isOwn = rules.isOwn(fresh)
    if (isOwn && fresh.marchType === MarchType.GATHER_RESOURCE) announceGathering(fresh, known)

    if (rules.checkMarchDeleteCompletely(fresh)) {
      if (known) send('WorldMapMarchViewUpdate', { delete: true, marchId })
      this.march.delete(marchId)
      if (isOwn) this.setMyMarch(marchId, true)
      return
    }
    const hasChanged = !known || rules.checkNeedUpdateView(known, fresh)
    if (known) Object.assign(known, fresh, { clientDelayMark: false })
    else if (isOwn || model.checkMarchIsInView(fresh)) this.march.set(marchId, fresh)
    if (isOwn) this.setMyMarch(marchId, false)
    const shows = rules.logicCheckMarchShow(fresh)
    if (hasChanged || !shows) send('WorldMapMarchViewUpdate', { delete: !shows, marchId })
  }

  /** The player's own marches come as `PushUserMarchInfo`. */
  PushMarchInfo(marchInfo: ServerMarch): void {
    if (isAt(SceneName.WORLD) && !rules.isOwn(marchInfo)) this.worldMarchDataHandler({ marchInfo })
  }

  PushUserMarchInfo(data: PushOf<'USER_MARCH_INFO'>): void {
    this.worldMarchDataHandler(data)
  }

  PushMarchAttackMonsterFinish({ result, pveId }: PushOf<'MARCH_ATTACKMONSTER_FINISH'>): void {
    const { UserData } = DATA
    const beaten = result === VICTORY && pveId ? TABLE.getTableDataById('monster', pveId) : undefined
    if (beaten?.level && SEARCHED.includes(beaten.group_id))
      UserData.setLocalData(GameDefine.LocalDataKey.SearchMonsterLevelWin, {
        myLevel: UserData.Level,
        monsterLevel: beaten.level,
      })
    EVENT.emit(EventId.AttackMonsterResult, result)
  }

  /** The login tells only how many marches are out. Without their ids, the next push would miscount them. */
  renew(ended: () => void): void {
    send('WorldMapLoginCleanUpView')
    this.march.clear()
    this.myMarch.clear()
    send('WorldMapUIMyMarchUpdate')
    if (this.myMarchNum > 0) this.askForOwnMarches(ended)
    else ended()
  }

  onFMessage_WorldMapOnExit(): boolean {
    this.march.clear()
    this.clickUIMyMarchId = ''
    return true
  }

  onFMessage_WorldMapDelayDeleteMarchView({
    data: marchId,
  }: FMessage<'WorldMapDelayDeleteMarchView'>): boolean {
    const march = this.march.get(marchId)
    if (!march) return true
    march.clientDelayMark = true
    if (rules.isOwn(march)) this.setMyMarch(marchId, true)
    return true
  }

  private setMyMarch(marchId: string, isDelete: boolean) {
    if (isDelete) this.myMarch.delete(marchId)
    else this.myMarch.add(marchId)
    this.myMarchNum = this.myMarch.size
    send('WorldMapUIMyMarchUpdate')
  }
}

const ageOf = ({ marchId }: MarchRecord) => (Number.isInteger(+marchId) ? +marchId : Infinity)

const goesTo = (march: MarchRecord, { x, y }: Coord) => march.target_tx === x && march.target_ty === y

function announceGathering({ marchState }: MarchRecord, before?: MarchRecord) {
  if (marchState === MarchState.ARRIVED_HOME) tip('100477')
  if (marchState === MarchState.GATHERING && before?.marchState === MarchState.MARCHING) tip('100478')
}

export const MARCHES = singleton('worldMarches', () => new Marches())

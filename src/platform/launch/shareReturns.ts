import type { Helped } from '#/protocol/share'
import { EventId } from '@/core/const'
import { LOCAL, tip } from '@/core/local'
import { DATA } from '@/data'
import { ErrorInfo, ErrorUtils } from '@/framework/errors'
import { EVENT } from '@/framework/events'
import { findService, serviceInUse } from '@/framework/service'
import { NET, type Reply, RequestId } from '@/net'
import type { LaunchOptions } from '../native/launch'
import { PlatformCommon } from '../PlatformCommon'
import type { PFOpenData } from './PFOpenData'

type Query = Record<string, string>

/** Seconds: a return so soon after the last one is the same return. */
const PAUSE = 3
/** Marches that a rally's members can still see: it gathers, or is about to leave. */
const OPEN_RALLY = [0, 8]

/** What a share of each type does for the player who shared it. */
const ACTIONS: Record<number, (query: Query) => void> = {
  5: ({ uid = '' }) => NET.send(RequestId.TENURE, { uid }, tellState),
  6: ({ uid = '' }) => NET.send(RequestId.AddFriend, { uid }, tellState),
  13: ({ uid = '' }) => NET.send(RequestId.RENDUOLILIANGDA, { uid }, tellState),
  14: query =>
    NET.send(RequestId.SpeedDailyTask, { id: numberIn(query, 'daytaskid'), uid: query.uid ?? '' }, tellState),
  28: openRally,
}

let lastReturn = 0

/**
 * The player came by a link that another had shared: the server is told, and both profit. On editions that don't
 * say how he came back, the start of the game tells.
 */
export function returnByShare(launch: PFOpenData, shown?: LaunchOptions): void {
  if (!DATA.UserData.UID || isRepeated()) return
  try {
    handle(launch, shown ?? PlatformCommon.getLaunchOptionsSync())
  } catch (error) {
    const info = { funcName: 'wxOnShow', customInfo: 'onShow', errMsgInfo: error }
    ErrorUtils.errorMessage(new ErrorInfo(info))
  }
}

function isRepeated() {
  const before = lastReturn
  lastReturn = DATA.ServerTime
  return lastReturn - before < PAUSE
}

function handle(launch: PFOpenData, options: LaunchOptions) {
  const { query = {}, shareTicket } = options
  launch.comeFrom(options)
  findService('shareManager')?.GameBack()
  launch.Channel = query.channel ?? ''
  const share = DATA.UserData.getShareDataById(query.sharetype ?? 0)
  if (!share) return
  ACTIONS[share.Type]?.(query)
  if (share.ShareBoxId) clickBox(share.ShareBoxId, query, shareTicket)
}

function numberIn(query: Query, key: string): number {
  const number = Number.parseInt(query[key] ?? '', 10)
  if (Number.isNaN(number)) throw new Error(`The link has no ${key}`)
  return number
}

function tellState({ data }: Reply<Helped>) {
  if (data?.state) serviceInUse('ui')?.ShowTips(LOCAL.getNetMsgText(String(data.state)))
}

function openRally(query: Query) {
  const { marchId } = query
  if (marchId === undefined) throw new Error('The link has no marchId')
  const allianceId = numberIn(query, 'allianceId')
  const { Alliance } = DATA.UserData
  if (!Alliance.isInAlliance() || Alliance.Aid !== allianceId) return tip('share10009')
  const search = () => {
    const rally = DATA.UserData.AllianceAssemlbyDatas.find(
      one => String(one.marchId) === marchId && OPEN_RALLY.includes(one.marchState),
    )
    if (rally) findService('ui')?.OpenUI('AllianceAssemlbyDetailPanel', rally)
    else tip('share10010')
  }
  if (DATA.UserData.AllianceAssemlbyDatas.length > 0) return search()
  EVENT.once(EventId.AssemblysUpdate, search)
  // The list may have come already, without any rally: nobody would tell of it again.
  NET.send(RequestId.ALLIANCE_Assemblys, {})
}

function clickBox(id: number, query: Query, shareTicket?: string) {
  const click = { id, uid: query.uid ?? '', query }
  // The server wants the two names; nobody fills them.
  if (shareTicket) NET.send(RequestId.ClickSharebox, { ...click, encryptedData: 'encryptedData', iv: 'iv' })
  else NET.send(RequestId.ClickSharebox, click, ({ ok, data }) => ok && tellClick(id, data?.state))
  if (id === 901) tip('100497')
  else if (id === 702 && query.nickname) tip('100495', query.nickname)
  else if (id === 702) tip('100496')
}

function tellClick(id: number, state: unknown) {
  const text = id === 702 ? '100494' : id === 1201 && { '0': '110147', '-1': '110148' }[String(state)]
  if (text) tip(text)
}

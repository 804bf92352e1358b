import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { host } from '@/engine'
import { X } from '@/framework/errors'
import { findService, provide, service } from '@/framework/service'
import { PFOpenData } from '../launch/PFOpenData'

declare module '@/framework/service' {
  interface Services {
    analytics: BIManager
  }
}

declare global {
  /** The analytics of the app or page that holds the game, if it has any. */
  var VANTREL_BI: AnalyticsHost | null | undefined
  var VANTREL_AD: AdHost | null | undefined
  var logTime: ((step: string) => void) | undefined
}

interface AnalyticsHost {
  toBI(name: string, params?: object): void
  updateGameBiInfo(uid: string, openid: string, version: string, connection: string, unionid: string): void
}

interface AdHost {
  gotoOther(params: object): void
  getADInfo(): unknown
}

type Fields = Record<string, unknown>

const LAST_SLOT = 100
/** After so many milliseconds a step has nothing to do with the one before. */
const LONGEST_STEP = 120_000
const PAY_FIELDS = ['productid', 'num', 'money', 'orderid', 'ret']

/** Tells the host's analytics what happens in the game. Without them nothing leaves the device. */
export class BIManager {
  private readonly version = globalThis.Game_Version || '1.0.0'
  /** When each slot's last step was, in milliseconds. */
  private readonly steps = new Map<number, number>()

  constructor() {
    const { UID, OpenId } = service('userData')
    this.BIupdate(UID ? String(UID) : '', OpenId, this.version, '', PFOpenData.Instance.UnionId)
  }

  static get Instance(): BIManager {
    return service('analytics')
  }

  PostAction(step: string, customData?: object): void {
    globalThis.logTime?.(step)
    this.post(step, customData && { customData: { ...customData } })
  }

  /** Adds the milliseconds since the last step of the same slot: "steptime". */
  PostActionWithTime(step: string, slot: number, extra: Fields = {}): void {
    if (slot < 0 || slot > LAST_SLOT) return
    const now = host().now()
    const elapsed = now - (this.steps.get(slot) ?? now)
    const steptime = elapsed < 0 || elapsed > LONGEST_STEP ? 0 : elapsed
    this.steps.set(slot, now)
    this.PostExtraAction(step, { ...extra, steptime })
  }

  /** Fields without a value stay out; one of the common fields gives way to its namesake. */
  PostExtraAction(step: string, extra: Fields = {}): void {
    this.post(step, Object.fromEntries(Object.entries(extra).filter(([, value]) => value != null)))
  }

  /** Each step of the tutorial once, until the game is reset. */
  PostUserGuide(guide?: { guideid: string }): void {
    if (!guide || findService('resetGame')?.addGuideRecord(guide.guideid) === false) return
    this.post('NewUserGuide', { guideid: guide.guideid })
  }

  PostOpenUI(uiName: string): void {
    this.post('OpenUI', { uiName, UIID: this.getShareLogId() })
  }

  PostPayAction(step: string, order?: Fields): void {
    if (!order) return
    const known = PAY_FIELDS.filter(field => field !== 'ret' || order.ret != null)
    globalThis.qnwx?.LOGD?.('PostPayAction', step)
    this.post(step, Object.fromEntries(known.map(field => [field, order[field]])))
    globalThis.qnwx?.LOGD?.('PostPayAction end', step)
  }

  PostShareData(step: string, shareId: number, shareLogId: string, shareGroupId = 0): void {
    const type = service('userData').getShareDataById(shareId)?.Type ?? 0
    this.post(step, {
      type,
      ShareID: shareLogId,
      ...(step === 'WXShareAppMessageRet' && { ret: 0 }),
      sharePointId: shareId,
      shareWriterId: 0,
      shareImageId: shareGroupId,
      shareNodeId: type,
      shareto: 0,
      sharefrom: type,
    })
  }

  PostChatData(
    type: string,
    contents: string,
    fromname: string,
    touid?: string | number | null,
    toname?: string,
    allianceid?: string | number,
    alliance?: string,
  ): void {
    const addressee = touid != null && { touid, toname, allianceid, alliance }
    this.post('SendMessage', { type, contents, fromname, ...addressee })
  }

  PostResponseTime(reqId: number, respTime: number): void {
    this.post('ResponseTime', { ...(respTime && { respTime }), ...(reqId && { reqId }) })
  }

  PostAllianceScienceDonate(allianceSid: number | string, allianceScienceId: number | string): void {
    this.post('AllianceScienceDonate', { allianceSid, allianceScienceId, UIID: this.getShareLogId() })
  }

  /** Player and instant: as good as unique. */
  getShareLogId(): string {
    return `${service('userData').UID || '900999999'}${host().now()}`
  }

  /** What every event carries. */
  getExtraData(): Fields {
    const launch = PFOpenData.Instance
    return {
      admaterail: launch.Admaterail,
      ShareID: launch.ShareId,
      InviterID: launch.InviterID,
      InviteType: launch.InviteType,
      From: launch.From,
      adid: launch.Adid,
      adtype: launch.AdType,
      level: service('userData').Level,
      // The service knows all editions by this name.
      channel: 'weixin',
      systeminfo: globalThis.systemInfo,
      abtest: GameTools.getABTest(GameDefine.AbTestType.Loading),
    }
  }

  /** Says who plays, for all later events. */
  BIupdate(uid: string, openid: string, version: string, connection: string, unionid: string): void {
    const { VANTREL_BI } = globalThis
    if (!VANTREL_BI) return X.log('BI send error:')
    VANTREL_BI.updateGameBiInfo(uid, openid, version, connection, unionid)
  }

  BIsend(name: string, params?: object): void {
    const { VANTREL_BI } = globalThis
    if (!VANTREL_BI) return X.log('BI send error:', name)
    VANTREL_BI.toBI(name, params)
  }

  BIgotoOther(uid: string, success: () => void, fail: () => void, complete: () => void): void {
    const { VANTREL_AD } = globalThis
    if (!VANTREL_AD) return X.log('AD send error:')
    VANTREL_AD.gotoOther({ uid, success, fail, complete })
  }

  BIgetADInfo(): unknown {
    const { VANTREL_AD } = globalThis
    if (!VANTREL_AD) return X.log('AD send error:')
    return VANTREL_AD.getADInfo()
  }

  private post(name: string, fields?: Fields) {
    this.BIsend(name, { ...this.getExtraData(), ...fields })
  }
}

provide('analytics', () => new BIManager())

import { X } from '@/framework/errors'
import { provide, service } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'
import type { LaunchOptions } from '../native/launch'
import { PlatformCommon } from '../PlatformCommon'
import { returnByShare } from './shareReturns'

declare module '@/framework/service' {
  interface Services {
    launch: PFOpenData
  }
}

type Query = Record<string, string>

export enum AdType {
  None,
  PlatformAd,
  Scene,
  Push,
  Promotion,
}

/** Scenes of a start from the player's favourites. */
const FAVORITES = ['1104', '1023']
const PUSHES: Query = { '14': 'quntui', '21': 'tuiguang' }

/** How the game was started: who invited the player, by what advertisement, through which channel. */
export class PFOpenData {
  /** The sharer's account on the platform. */
  InviterID = ''
  ShareId = ''
  UnionId = ''
  CardId = ''
  InviteType = ''
  /** The sharer's game server, or -1. */
  ShareServerId = -1
  ItemId = ''
  /** The scene of the start or of the last return, as the platform numbers them. */
  From = ''
  Admaterail = ''
  Adid = ''
  AdType = AdType.None
  Gdt_vid = ''
  Gaid = ''
  /** "ios", "android" or "devtools". */
  Platform = ''
  readonly NickName = ''
  readonly Country = ''
  private channel = ''

  static get Instance(): PFOpenData {
    return service('launch')
  }

  /** An empty one changes nothing. */
  set Channel(channel: string) {
    this.channel = channel || this.channel
  }

  get Channel(): string {
    const { platformSID, platformNormalChannel = 'normal' } = PlatformCommon
    return this.channel || `${platformSID}_${platformNormalChannel}`
  }

  InitPFOpenData(): void {
    const options = PlatformCommon.getLaunchOptionsSync()
    const { query, referrerInfo } = options
    this.InviterID = query.shareOpenid ?? ''
    this.ShareId = query.shareid ?? ''
    this.UnionId = query.unionid ?? ''
    this.channel = channelIn(query.scene) || query.channel || ''
    this.CardId = query.shareboxid ?? ''
    this.InviteType = query.sharetype ?? ''
    this.ShareServerId = query.shareserverid ? Number.parseInt(query.shareserverid, 10) : -1
    this.ItemId = query.itemId ?? ''
    this.comeFrom(options)
    this.Admaterail = referrerInfo?.appId ?? ''
    this.readAd(query)
    this.Platform = PlatformCommon.getSystemInfoSync()?.platform ?? ''
  }

  /** The player is back at the front, perhaps by a link that somebody shared. */
  wxOnShow(shown?: LaunchOptions): void {
    returnByShare(this, shown)
  }

  comeFrom({ scene }: LaunchOptions): void {
    if (scene === undefined) return
    this.From = String(scene)
    if (FAVORITES.includes(this.From)) LocalStorageUtils.set('IsFavWx', '1')
  }

  /** Later rules know more than earlier ones. */
  private readAd({ scene, type, pid, gdt_vid, weixinadinfo, uid }: Query) {
    this.setAd(AdType.None, this.From)
    if (scene) this.setAd(AdType.Scene, ...scene.split('_'))
    if (type) this.setAd(AdType.Push, PUSHES[type] ?? this.Adid)
    if (pid) this.setAd(AdType.Promotion, pid)
    if (weixinadinfo) this.setAd(AdType.PlatformAd, ...weixinadinfo.split('.'))
    this.Gdt_vid = gdt_vid ?? ''
    this.Gaid = uid ?? ''
  }

  private setAd(type: AdType, id = '', material?: string) {
    this.AdType = type
    this.Adid = id
    this.Admaterail = material ?? this.Admaterail
  }
}

/** A code that the player scanned may name the channel: "channel%3Dname". */
function channelIn(scene = ''): string {
  try {
    const [before, channel = ''] = decodeURIComponent(scene).split('channel=')
    return before === '' ? channel : ''
  } catch {
    X.warn('launch scene', scene)
    return ''
  }
}

provide('launch', () => new PFOpenData())

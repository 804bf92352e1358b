import type { PublisherShare } from '@/data/player/PublisherSdk'
import { host, setTimer } from '@/engine'
import { HttpUtil } from '../base/HttpUtil'
import { announce } from '../base/NotificationCenter'
import { gameMark, getConfigSignStr, signedAddress } from '../base/shareManager'
import { SystemInfo, UserInfo } from '../base/state'

export interface ShareEntry extends PublisherShare {
  sharePicId?: string
  weight?: number
  template_type?: number | string
}

/** A member of the configuration that is no share point. */
const EXTRAS = 'shareExt'
const RETRY_MS = 10_000

/** The publisher's texts and pictures for each share point. */
class ShareConfiguration {
  _rawConfigInfo: Record<string, unknown> = {}
  /** Missing until the first fetch has succeeded. */
  _cachedShareConfig: Record<string, ShareEntry[]> | undefined
  /** Keyed by scheme id. It only grows, since a share may name a scheme of an earlier fetch. */
  readonly _connectConfigInfo = new Map<string, { imageUrlId: string; template_type?: number | string }>()
  readonly getConfigSignStr = getConfigSignStr

  /** Each app show begins a fetch; one that fails is repeated until it gets through. */
  _doHttpGetShareConfig(): void {
    const url = signedAddress({ act: 'api.getShareConfig', time: host().now(), game_mark: gameMark() })
    if (!url) return
    HttpUtil.httpGet(
      { url },
      reply => {
        if (!reply?.retmsg) return
        this._rawConfigInfo = reply.retmsg
        this.processRawShareConfigInfo()
        this.connectRawShareConfigInfo()
      },
      error => {
        announce('GET_SHARE_CONFIG_FAIL', error)
        setTimer(() => this._doHttpGetShareConfig(), RETRY_MS)
      },
    )
  }

  processRawShareConfigInfo(): void {
    const points = Object.entries(this._rawConfigInfo)
    this._cachedShareConfig = Object.fromEntries(points.map(([key, list]) => [key, [...entriesIn(list)]]))
    announce('GET_SHARE_CONFIG_SUCCESS', this.getShareConfigInfoAutoWeight())
  }

  connectRawShareConfigInfo(): void {
    for (const { shareSchemeId, sharePicId, template_type } of Object.values(this._rawConfigInfo).flatMap(
      entriesIn,
    ))
      this._connectConfigInfo.set(String(shareSchemeId), { imageUrlId: sharePicId || '', template_type })
  }

  /** One entry for each share point, drawn anew at each call. */
  getShareConfigInfoAutoWeight(): Record<string, ShareEntry | undefined> {
    const points = Object.entries(this._cachedShareConfig ?? {}).filter(([key]) => key !== EXTRAS)
    return Object.fromEntries(points.map(([key, entries]) => [key, _shuffleByWeights(entries)]))
  }

  getUserFeatureInfo(): void {
    const { cloudId: cloud_id, gameId: game_id } = SystemInfo
    const url = signedAddress({
      act: 'api.getUserFeature',
      cloud_id,
      game_id,
      user_id: UserInfo.userId,
      time: host().now(),
    })
    if (!url) return
    HttpUtil.httpGet(
      { url },
      body => announce('GET_USER_FEATURE_SUCCESS', body),
      error => announce('GET_USER_FEATURE_FAIL', error),
    )
  }
}

const entriesIn = (list: unknown): ShareEntry[] => (Array.isArray(list) ? list : [])
const weightOf = (entry: ShareEntry) => Number(entry.weight) || 0

function _shuffleByWeights(entries: ShareEntry[]): ShareEntry {
  let rest = host().random() * entries.reduce((sum, entry) => sum + weightOf(entry), 0)
  for (const entry of entries) {
    rest -= weightOf(entry)
    if (rest <= 0) return entry
  }
  return entries.at(-1) ?? {}
}

export const PropagateInterface = new ShareConfiguration()

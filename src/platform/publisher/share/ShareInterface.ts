/*
 * Builds share messages and sends them through WeChat: directly, as a message that shows a member
 * count, or as the answer to the platform's own menu. Each way reduces its input to a title, an
 * image, a share point and a scheme, and hands that to `compose`, which returns the message
 * together with the call that logs its beginning. The menu's answer uses the content that the
 * setters have stored, or else a random one from the cached configuration. The menu gets it only
 * after `onShareAppMessageInit` has registered the handler.
 */
import { host, setTimer } from '@/engine'
import { HttpUtils } from '@/framework/http'
import type { PlatformError, ShareMessage } from '../../mini/runtime'
import { click } from '../base/BiLog'
import { guarded } from '../base/log'
import { UserInfo } from '../base/state'
import { wechat } from '../base/wechat'
import { PropagateInterface, type ShareEntry } from './PropagateInterface'

type Id = string | number | undefined
type Kind = 'share' | 'activityShare' | 'onShareAppMessage'
type Outcome = [
  onSuccess?: (answer: object) => void,
  onFail?: (error: PlatformError) => void,
  extraInfo?: string,
]

interface Content {
  title?: string
  imageUrl?: string
  sharePointId?: Id
  shareSchemeId?: Id
}

/** A message that counts its members as they join. */
interface ActivityShare extends ShareEntry {
  activity_id?: string
  user_num_lower?: number
  user_num_upper?: number
}

const [BEGUN, SENT] = [1, 2]
const RESET_MENU_MS = 1000

/** Shares in the publisher's way: its links name the sender, the share point and the content, and it logs each step. */
export const ShareInterface = {
  /** What the platform's menu shares. */
  OnShareAppMessageInfo: null as Content | null,

  share(
    title: string | undefined,
    imageUrl: string | undefined,
    point: Id,
    scheme: Id,
    ...outcome: Outcome
  ): void {
    guarded('ShareInterface.share', () => {
      const wx = wechat()
      if (!wx) return
      const content = { title, imageUrl, sharePointId: point, shareSchemeId: scheme }
      const { message, logBegin } = compose(content, 'share', outcome)
      logBegin()
      wx.shareAppMessage(message)
    })
  },

  // Switches the share menu to updatable messages first, and sends the message only once that has
  // succeeded. Without a template or an activity id, or when the update fails, the same content
  // goes out through `share` instead.
  activityShare(config: ActivityShare, ...outcome: Outcome): void {
    const { shareContent, sharePicUrl, sharePointId, shareSchemeId, template_type, activity_id } = config
    const plain = () =>
      ShareInterface.share(shareContent, sharePicUrl, sharePointId, shareSchemeId, ...outcome)
    guarded('ShareInterface.activityShare', () => {
      if (!template_type || !activity_id) return plain()
      const wx = wechat()
      const parameterList = [
        { name: 'member_count', value: String(config.user_num_lower) },
        { name: 'room_limit', value: String(config.user_num_upper) },
      ]
      const usual = { withShareTicket: true, isUpdatableMessage: false, activityId: '', templateInfo: {} }
      wx?.updateShareMenu({
        ...usual,
        isUpdatableMessage: true,
        activityId: activity_id,
        templateInfo: { parameterList },
        success() {
          const { message, logBegin } = compose(contentOf(config), 'activityShare', outcome, template_type)
          // The picture id comes from the entry here and replaces the one that `compose` found for
          // the scheme.
          wx.shareAppMessage({ ...message, imageUrlId: config.sharePicId ?? '' })
          logBegin()
        },
        fail: plain,
        // Runs after success and failure alike. Without this reset, later shares would still be
        // tied to this activity.
        complete: () => void setTimer(() => wx.updateShareMenu(usual), RESET_MENU_MS),
      })
    })
  },

  setOnShareAppMessageInfo(title?: string, imageUrl?: string, sharePointId?: Id, shareSchemeId?: Id): void {
    ShareInterface.OnShareAppMessageInfo = { title, imageUrl, sharePointId, shareSchemeId }
  },

  setOnShareAppMessageInfoWithSharePoint(key: string): void {
    const entry = PropagateInterface.getShareConfigInfoAutoWeight()[key]
    // An unknown key leaves the stored content as it was.
    if (entry) ShareInterface.OnShareAppMessageInfo = contentOf(entry)
  },

  getOnShareAppMessageInfo: (): Content | null => ShareInterface.OnShareAppMessageInfo,

  /** Points with a template need values that the menu doesn't have. */
  getRandomOnShareAppMessageInfo(): Content | null {
    const points = Object.values(PropagateInterface._cachedShareConfig ?? {})
    // A point without entries drops out as well, so that the inner `anyOf` doesn't get an empty
    // list.
    const plain = points.filter(([first]) => first && !first.template_type)
    return plain.length > 0 ? contentOf(anyOf(anyOf(plain))) : null
  },
}

/** Answers the platform when the player shares from its menu. */
export function onShareAppMessageInit(): void {
  wechat()?.onShareAppMessage(() => {
    // Chosen at each share, not at registration, so content that is set later still counts.
    const content =
      ShareInterface.getOnShareAppMessageInfo() ?? ShareInterface.getRandomOnShareAppMessageInfo()
    const { message, logBegin } = compose(content ?? {}, 'onShareAppMessage', [])
    logBegin()
    return message
  })
}

/**
 * Needs a list that isn't empty: a remainder by 0 is NaN and finds nothing. A random value of
 * 0.12345 gives 1234, and with five items 1234 % 5 picks index 4.
 */
const anyOf = <T>(list: T[]): T => list[Math.floor(10_000 * host().random()) % list.length]!

function contentOf({ shareContent, sharePicUrl, sharePointId, shareSchemeId }: ShareEntry): Content {
  return { title: shareContent, imageUrl: sharePicUrl, sharePointId, shareSchemeId }
}

function compose(
  content: Content,
  kind: Kind,
  [onSuccess, onFail, extraInfo = '']: Outcome,
  ownTemplate?: Id,
) {
  const { title = '', imageUrl = '', sharePointId, shareSchemeId } = content
  const scheme = PropagateInterface._connectConfigInfo.get(String(shareSchemeId))
  const template = scheme?.template_type || 0
  const log = (step: number) =>
    click('UserShare', sharePointId, step, shareSchemeId, ownTemplate ?? template, kind)
  // A missing value leaves its name with nothing after the sign. Point 7 and scheme 12, which has
  // no configuration, give `sourceCode=7`, `imageType=12` and `template_type=0`.
  const pairs = Object.entries({
    inviteCode: UserInfo.userId,
    sourceCode: sharePointId,
    inviteName: HttpUtils.plainName(UserInfo.userName),
    imageType: shareSchemeId,
    template_type: template,
    fun_type: kind,
  }).map(([name, value]) => `${name}=${value ?? ''}`)
  // The extra text may carry pairs of its own.
  if (kind !== 'onShareAppMessage') pairs.push(`extraInfo=${extraInfo}`)
  const message: ShareMessage = {
    title,
    imageUrl,
    imageUrlId: scheme?.imageUrlId ?? '',
    query: pairs.join('&'),
    success(answer) {
      onSuccess?.(answer)
      log(SENT)
    },
    fail: onFail,
  }
  // Nothing is logged until the caller runs `logBegin`; the second step follows from the message's
  // own `success`.
  return { message, logBegin: () => log(BEGUN) }
}

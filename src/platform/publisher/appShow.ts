import { AdManager } from './ads/AdManager'
import { click } from './base/BiLog'
import { LOGE, shown } from './base/log'
import { announce } from './base/NotificationCenter'
import { lastShow, StateInfo, SystemInfo, UserInfo } from './base/state'
import { Util } from './base/Util'
import { IsWechatPlatform } from './base/wechat'
import { getSystemInfo, requestIPLocInfo } from './login/device'
import { PropagateInterface } from './share/PropagateInterface'

interface Show {
  scene?: number
  query?: Record<string, string | undefined>
  path?: string
}

/** The scene of a start from a message that updates itself. */
const FROM_UPDATABLE_MESSAGE = 1088

/** The game has come to the front: logs from where, and refreshes what the SDK knows. */
export function wxOnshowAction(show: Show): void {
  if (!IsWechatPlatform()) return
  LOGE(null, `+++++++++++++++++onShow+++++++++++++++++${shown(show)}`)
  const { scene, query = {} } = show
  Object.assign(lastShow, { scene, query })
  Object.assign(UserInfo, {
    scene_id: scene ?? '',
    scene_param: query.from ?? '',
    invite_id: query.inviteCode ?? 0,
  })
  StateInfo.isOnForeground = true
  announce('GAME_SHOW', show)
  click('UserFrom', scene, ...noteSource(show))
  click('OnShowQNWXVersionSubmit', SystemInfo.qnwxVersion)
  getSystemInfo()
  PropagateInterface._doHttpGetShareConfig()
  requestIPLocInfo()
  AdManager.onForeGround()
}

/** The values that tell the click log where the player came from. An advertisement or a code also goes into the login. */
function noteSource({ scene, query = {}, path }: Show): unknown[] {
  const { gdt_vid, weixinadinfo, inviteCode, sourceCode, imageType } = query
  if (gdt_vid && weixinadinfo) UserInfo.scene_param = `gdt.${weixinadinfo}`
  else if (sourceCode) {
    const card =
      scene === FROM_UPDATABLE_MESSAGE
        ? [query.entryType]
        : ['CardActive', query.template_type, query.fun_type]
    return [inviteCode, sourceCode, imageType, ...card]
  } else if (Util.isSceneQrCode(scene))
    UserInfo.scene_param = decoded((query.scene ?? path ?? '').replace('.html', ''))
  return [UserInfo.scene_param]
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

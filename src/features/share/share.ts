/*
 * Forwards the game's calls to the share service and covers the time when it isn't there. Calls
 * that may be dropped, and the question of what to offer, go only to a service in use; starting,
 * sharing and fetching data go through `withService`. Callers that wait for an outcome get a plain
 * refusal instead of silence.
 */
import { SceneName } from '@/boot/scenes'
import { EventId, GameDefine } from '@/core/const'
import { EVENT } from '@/framework/events'
import { findService, serviceInUse, withService } from '@/framework/service'
import { qnOnshowAction } from './host/publisher'
import type { LumShareInterface } from './sdk/LumShareInterface'

type Facade = typeof LumShareInterface

/** The game's door to the share service, whose code loads once the island shows. Until then nothing is offered. */
export const share = {
  /** After every login. */
  lum_doShareSDkInit(): void {
    const start = () => withService('shareSdk', ({ host }) => host.lum_doShareSDkInit())
    // On the login screen the start is put off until the next scene opens, and `once` keeps later
    // scene changes from starting it again.
    if (findService('scenes')?.CurSceneName === SceneName.LOGIN) EVENT.once(EventId.SceneOpen, start)
    else start()
  },
  lum_doUserInfoUpdate: (): void => serviceInUse('shareSdk')?.host.lum_doUserInfoUpdate(),
  lum_shareframeSync1000MS: (dt: number): void =>
    serviceInUse('shareSdk')?.facade.lum_shareframeSync1000MS(dt),
  qnOnshowAction,

  LumShareSDKGetShareType(...[point, canUse, answer]: Parameters<Facade['LumShareSDKGetShareType']>): void {
    const sdk = serviceInUse('shareSdk')
    if (sdk) sdk.facade.LumShareSDKGetShareType(point, canUse, answer)
    else answer?.(GameDefine.ILumShareType.sharetype_None)
  },

  LumShareSDKDoAction(...[point, kind, custom, result]: Parameters<Facade['LumShareSDKDoAction']>): void {
    const { Share_Fail_Retry, Share_Fail_SeeVideoFail } = GameDefine.IShareErrorCode
    // The last callback turns a missing service into an ordinary failure, with the code that fits
    // the kind, so callers need no separate case.
    withService(
      'shareSdk',
      ({ facade }) => facade.LumShareSDKDoAction(point, kind, custom, result),
      () =>
        result.fail(
          kind === GameDefine.ILumShareType.sharetype_Share ? Share_Fail_Retry : Share_Fail_SeeVideoFail,
        ),
    )
  },

  LumShareSDKGetShareData(...values: Parameters<Facade['LumShareSDKGetShareData']>): void {
    withService('shareSdk', ({ facade }) => facade.LumShareSDKGetShareData(...values))
  },
}

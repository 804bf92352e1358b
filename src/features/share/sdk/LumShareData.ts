import { X } from '@/framework/errors'
import { LumShareCommon } from './hostFunctions'
import { EMPTY_ROW, type ShareConfig, type SharePointRow } from './LumShareCore'

export const nobody = () => ({
  LumShareUserLevel: 0,
  LumShareUserName: '',
  LumShareUserAvatarUrl: '',
  /** Seconds since 1970. */
  LumShareUserRegTime: 0,
  LumShareUserSex: 0,
})

export type LumShareUserInfo = ReturnType<typeof nobody>

const USUAL_PROPERTIES = { bsgs: true, city: '', gender: 0, province: '' }

/** What the service knows of the player and the platform, and its configuration once that has arrived. */
export class LumShareSDKData {
  LumShareServerConfigLoadFinish = false
  LumShareServerSwitch = true
  LumShareEnvRelease = false
  LumShareAppId = ''
  LumShareUserId = ''
  LumShareUserServerId = 0
  LumShareUserInfo = nobody()
  /** Whether the device could share, and play videos, at the last init. */
  LumShareOpen = true
  LumShareWatchAdOpen = true
  LumShareImgPath = ''
  LumSharePlatform = ''
  LumShareSystem = ''

  configData: Omit<ShareConfig, 'list'> & { sharePointListData: Record<number, SharePointRow | undefined> } =
    {
      configs: {},
      fakeList: [],
      videos: {},
      sharePointListData: {},
      properties: USUAL_PROPERTIES,
    }

  lum_sdkDataInit(loadFinishCB?: () => void): void {
    this.getServerConfigData(loadFinishCB)
    this.LumShareOpen = LumShareCommon.canShare()
    this.LumShareWatchAdOpen = LumShareCommon.canWatchAd()
  }

  /** A failed fetch leaves the earlier configuration in force until the next login. */
  getServerConfigData(loadFinishCB?: () => void): void {
    LumShareCommon.call_doGet({
      url: `${this.getConfigUrl()}/shareconfig.json`,
      success: reply => {
        if (Number(reply?.code) !== 1) return
        this.adopt(reply.data ?? {})
        this.LumShareServerConfigLoadFinish = LumShareCommon.canUseShareSDK()
        loadFinishCB?.()
      },
      fail: () => X.error('getServerConfigError'),
    })
  }

  /** The configuration lies on the host of the share pictures. */
  getConfigUrl(): string {
    return `${/^\w+:\/\/[^/]+/.exec(this.LumShareImgPath)?.[0] ?? ''}/varnhold/shareConfig`
  }

  /** Rules are replaced whole; rows that the new list omits stay. */
  private adopt({ configs, fakeList, videos, properties, list }: Partial<ShareConfig>) {
    const { sharePointListData } = this.configData
    for (const row of Array.isArray(list) ? list : [])
      sharePointListData[row.id ?? 0] = { ...EMPTY_ROW, ...row }
    this.configData = {
      configs: configs ?? {},
      fakeList: Array.isArray(fakeList) ? fakeList : [],
      videos: videos ?? {},
      properties: properties ?? USUAL_PROPERTIES,
      sharePointListData,
    }
  }
}

/** It outlives a game reset; every login fills it anew. */
export const LUMSHAREDATA = new LumShareSDKData()

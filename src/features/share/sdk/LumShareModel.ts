import { host } from '@/engine'
import { HttpUtils } from '@/framework/http'
import { LumShareCommon, type ShareData } from './hostFunctions'
import type { SharePointRow } from './LumShareCore'
import { LUMSHAREDATA } from './LumShareData'

/** One action or share message: its id, and the text and picture drawn for it. */
export class LumShareModel {
  private static shareTid = 0
  readonly lum_startTime = host().now()
  readonly lum_uniqueId: string
  private readonly content: Omit<ShareData, 'query'>

  constructor(readonly row: SharePointRow) {
    this.lum_uniqueId = `${this.lum_startTime}${LUMSHAREDATA.LumShareUserId}_${row.id}_${LumShareModel.shareTid++}`
    const picked = shareParseShareGroup(row)
    this.content = {
      title: LumShareCommon.call_LangFunc(String(picked?.text ?? '')) || '',
      imageUrl: picked ? `${LUMSHAREDATA.LumShareImgPath}${picked.icon}.jpg` : '',
    }
  }

  /**
   * A custom parameter replaces the base parameter of its name in its place; the others follow. The platform takes the
   * values as they are: whoever makes a web address of them encodes them.
   */
  shareData(custom?: object | null): ShareData {
    const params = { ...this.baseParams(), ...custom }
    params.nickname = HttpUtils.plainName(params.nickname)
    const pairs = Object.entries(params)
    return { ...this.content, query: pairs.map(([key, value]) => `${key}=${value}&`).join('') }
  }

  private baseParams() {
    const { LumShareUserId, LumShareUserInfo, LumShareUserServerId } = LUMSHAREDATA
    return {
      // The player's id in the game. His id on the platform would let anybody log in as him.
      shareOpenid: LumShareUserId,
      uid: LumShareUserId,
      nickname: LumShareUserInfo.LumShareUserName || '',
      avatarUrl: LumShareUserInfo.LumShareUserAvatarUrl || '',
      shareid: this.lum_uniqueId,
      doShareTime: this.lum_startTime,
      sharetype: this.row.id || '',
      shareboxid: this.row.share_box_id || '',
      shareserverid: LumShareUserServerId || '',
      userShareSDK: 1,
    }
  }
}

/** Draws a text and a picture by weight. A row without a group has neither. */
function shareParseShareGroup({ group, mail_dialog, share_icon }: SharePointRow) {
  if (!group?.length) return undefined
  let rest = Math.floor(host().random() * group.reduce((sum, { weight }) => sum + weight, 0))
  for (const entry of group) {
    rest -= entry.weight
    if (rest < 0) return entry
  }
  return { text: mail_dialog, icon: share_icon }
}

import { GameDefine } from '@/core/const'
import { LOCAL_SIGNING, SHARE_MANAGER_PATH } from '@/platform/mini/standIn/protocol'
import { signatureOf } from '@/platform/publisher/base/signature'
import type { WebServices } from '../WebService'

const SCHEMES = [1, 2]

/** No request names the player's language, so the titles stay empty and the share sheet shows the game's own. */
const entriesOf = (sharePointId: number) =>
  SCHEMES.map(shareSchemeId => ({
    shareContent: '',
    sharePicUrl: '',
    sharePicId: '',
    sharePointId,
    shareSchemeId,
    weight: 1,
  }))

function shareConfig() {
  const points = Object.values(GameDefine.LumSharePoint).filter(point => typeof point === 'number')
  return Object.fromEntries(points.map(point => [point, entriesOf(point)]))
}

/** The local publisher knows nothing special of its users, and has no other game to promote. */
const ACTS = new Map<unknown, () => object>([
  ['api.getShareConfig', shareConfig],
  ['api.getUserFeature', () => ({})],
  ['api.getCrossConfig', () => []],
  ['api.getCrossConfigNew', () => ({})],
])

export const shareServices: WebServices = {
  [SHARE_MANAGER_PATH]({ fields }) {
    const isSigned = fields.sign === signatureOf(fields, LOCAL_SIGNING.prefix, LOCAL_SIGNING.suffix)
    const act = isSigned ? ACTS.get(fields.act) : undefined
    return act ? { retmsg: act() } : { error: 'refused' }
  },
}

// Runs in the page: what the chat test does beside tapping and typing.
import { DATA } from '@/data'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { UI } from '@/ui'
import { screenTexts } from '../play/program/screen'

const chatting = {
  texts: screenTexts,
  uid: () => DATA.UserData.StrUid,
  isInAlliance: () => DATA.UserData.Alliance.isInAlliance(),
  closeAll: () => UI.CloseAllUI(),
  writeTo: (uid: string) => service('chatTools').showPrivateView(uid),
  /** The ready-made alliance that lets everybody in. */
  joinAnchors(): void {
    NET.send(RequestId.ALLIANCE_SEARCH, { nameOrTag: 'ANC' }, ({ data }) =>
      service('alliance').JoinAlliance(data!.list![0]!.aid),
    )
  },
}

export type Chatting = typeof chatting
Object.assign(globalThis, { chatting })

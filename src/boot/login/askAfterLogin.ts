import { DATA } from '@/data'
import { NET, RequestId } from '@/net'

/** Requests the data that the login reply leaves out. */
export function askAfterLogin(): void {
  const { Alliance } = DATA.UserData
  if (Alliance.isInAlliance())
    NET.send(
      RequestId.Get_Alliance_Chat_Reward_List,
      {},
      ({ data }) => data && Alliance.UpdateChatRewardList(data.list),
    )
  NET.send(RequestId.GET_AIRDROP_INFO, {}, ({ data }) => data && DATA.UserData.UpdateAirDropData(data))
}

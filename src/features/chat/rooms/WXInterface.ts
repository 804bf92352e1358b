import { hasUnread } from './shown'
import { wxChat } from './WXChatModule'

/** What routed messages may ask of the room-chat client. Its code loads with the first of them, after the login. */
export const WXInterface = {
  initChat: () => wxChat.init(),
  joinCountryAndAllianceChatRoom: () => wxChat.joinCountryAndAllianceChatRoom(),
  leaveAllianceRoom: () => wxChat.leaveAllianceRoom(),
  pushFakeMsgToWorldRoom: () => wxChat.pushFakeMsgToWorldRoom(),
  getChatWorldArr: () => wxChat.newarr,
  getChatAllianceArr: () => wxChat.newallianceArr,
  getChatPrivateArr: () => wxChat.conversations.privateArr,
  getChatModule: () => wxChat,
  hasUnread,
}

/*
 * Carries messages from the rest of the game to the chat's services and writes the answers back
 * into the message's own data, where the sender reads them. Calls by name go through `run`, which
 * looks the name up in a table of operations: `CONTROLLER` for the chat, the block list and the
 * links, or the `wxInterface` service itself. The other handlers set a field or fill in one answer
 * directly. Every handler returns true, even when a name was unknown and nothing was done.
 */
import type { SubPackMsgs } from '@/core/const'
import { FMessageConnectionAbstract } from '@/framework/messages'
import { service, serviceInUse, withService } from '@/framework/service'

type Call = SubPackMsgs.Message<'SUBPACK_CHAT_CONTROLLER_CALL'>['data']
type Operations = Record<string, (...args: any[]) => unknown>

const chat = () => service('chat')
const blocked = () => service('blockList')
const links = () => service('chatLinks')

/** The named methods of a service, each looked up at its call: a game reset replaces the service. */
function offer<Service>(present: () => Service, ...names: (keyof Service & string)[]): Operations {
  // `present()` runs inside the inner function, so building the table when the module loads asks
  // for no service yet.
  const forward =
    (name: keyof Service) =>
    (...args: unknown[]) =>
      (present()[name] as Operations[string])(...args)
  return Object.fromEntries(names.map(name => [name, forward(name)]))
}

const CONTROLLER: Operations = {
  ...offer(chat, 'initData', 'pushChatInfo'),
  ...offer(
    blocked,
    'getBlockList',
    'isBlockPlayer',
    'ifFullBlockList',
    'addBlockPlayer',
    'removeBlockPlayer',
  ),
  ...offer(
    links,
    'sendChatLinkResouce',
    'sendChatLinkMonster',
    'sendChatLinkPlayer',
    'sendChatLinkWorldSite',
  ),
  ...offer(links, 'sendChatLinkBoss', 'sendChatLinkAllianceBoss', 'sendChatLinkBattleMail'),
  // Accepted but without effect: a call by this name ends with an undefined result.
  roomChatChange() {},
}

function run(operations: Operations, call: Call): true {
  // Only an own property counts, so an inherited name such as `toString` is not run on a table.
  // For an unlisted name `result` stays as the sender left it.
  if (Object.hasOwn(operations, call.name)) call.result = operations[call.name]!(...call.args)
  return true
}

/** Answers the routed messages by which the login, the store and the push handlers reach the chat's services. */
export class ChatReceiver extends FMessageConnectionAbstract {
  onFMessage_SUBPACK_CHAT_CONTROLLER_CALL({
    data,
  }: SubPackMsgs.Message<'SUBPACK_CHAT_CONTROLLER_CALL'>): boolean {
    return run(CONTROLLER, data)
  }

  onFMessage_SUBPACK_NEW_CHAT_WXINTERFACE_CALL({
    data,
  }: SubPackMsgs.Message<'SUBPACK_NEW_CHAT_WXINTERFACE_CALL'>): boolean {
    withService('wxInterface', operations => run(operations, data))
    return true
  }

  onFMessage_SUBPACK_CHAT_CONTROLLER_SET({
    data,
  }: SubPackMsgs.Message<'SUBPACK_CHAT_CONTROLLER_SET'>): boolean {
    // Just these two fields can be written from outside; another name is ignored.
    if (data.name === 'CurOpenChatViewUid') chat().CurOpenChatViewUid = data.value
    if (data.name === 'HasRequestUserList') chat().HasRequestUserList = data.value
    return true
  }

  onFMessage_SUBPACK_CHAT_CHECK_UNREADUSERINFO({
    data,
  }: SubPackMsgs.Message<'SUBPACK_CHAT_CHECK_UNREADUSERINFO'>): boolean {
    // `??` passes over null and undefined only, so a plain false from `hasUnread` is the final
    // answer and the chat is not asked.
    data.result = serviceInUse('wxInterface')?.hasUnread() ?? chat().CheckUnReadUserInfo()
    return true
  }

  onFMessage_SUBPACK_CHAT_GET_WORLD_CHAT_LIST({
    data,
  }: SubPackMsgs.Message<'SUBPACK_CHAT_GET_WORLD_CHAT_LIST'>): boolean {
    data.list = chat().getWorldChatList()
    return true
  }

  onFMessage_SUBPACK_NEW_CHAT_GET_WORLD_CHAT_LIST({
    data,
  }: SubPackMsgs.Message<'SUBPACK_NEW_CHAT_GET_WORLD_CHAT_LIST'>): boolean {
    data.list = serviceInUse('wxChat')?.newarr ?? []
    return true
  }
}

/*
 * Samples for the chat: its rooms, the notices above them and private conversations. Helpers put
 * messages in as if they had been received, and the panel opens last. Notices live in shared data,
 * so samples clear or replace those that another one may have left.
 */
import { ITEM } from '#/content/tables/goods/ids'
import type { ChatRecord } from '#/protocol/chat'
import { some } from '#/tests/some'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { host } from '@/engine'
import { wxChat } from '@/features/chat/rooms/WXChatModule'
import { service } from '@/framework/service'
import { UI } from '@/ui'

const { ChatTab, ChatRoomType } = GameDefine
const PIA = { nickname: 'Pia', avatarurl: 'girl', gender: 2, level: 12 }

/**
 * The tab is set before the panel opens, since it isn't passed as an argument.
 */
function open(tab: GameDefine.ChatTab) {
  wxChat.init()
  service('chatTools').DefaultOpenView = tab
  UI.OpenUI('ChatMainPanel')
}

/**
 * Posts to the alliance room as Pia by default; the given fields come last and win, so a system
 * message needs only another fu and m.
 */
function post(fields: Partial<ChatRecord>) {
  const sender = { fu: '7', fp: JSON.stringify(PIA), fat: 'TIN', a: 1, l: 12 }
  service('chat').pushChatInfo({ ...sender, c: ChatRoomType.alliance, t: host().now(), m: 'link', ...fields })
}

/**
 * Makes the player a member in local data only, without asking the server. An alliance that he
 * already has is kept.
 */
function join() {
  const { UserData } = DATA
  if (!UserData.Alliance.isInAlliance()) UserData.Alliance.Aid = 1
}

/**
 * The message always belongs to the conversation with "7"; the argument changes only who is named
 * as its author. With the player's own id it becomes his side of the talk.
 */
function whisper(content: string, sender = '7') {
  const senderInfo = { fuuid: sender, playerInfo: { _data: PIA }, level: 12, province: 1 }
  const message = { sender: '7', receiver: DATA.UserData.StrUid, time: host().now(), read: false }
  wxChat.conversations.addReceived({ ...message, content, senderInfo })
}

export default {
  'Chat: world': () => open(ChatTab.World),
  'Chat: alliance'() {
    join()
    const p = { x: 57, y: 529, z: 1 }
    post({ fu: '-1', m: 'chat_joined|Granny Jo' })
    post({ llm: JSON.stringify({ t: 0, st: 4, p, s: 'LV14[ANC]Old Iron', icon: 'smith' }) })
    post({ llm: JSON.stringify({ t: 1, st: 6, p, s: '', icon: 'rocker', vsn: 'Old Iron', isw: true }) })
    // One pair of lists, a rose offered for a recruit item, each with a single entry.
    const [items, goalItems] = [ITEM.rose, ITEM.recruit].map(itemId => [{ itemId, itemCount: 1 }])
    const offer = {
      requestTime: DATA.ServerTime + 1,
      type: 0,
      items,
      goalItems,
      allianceTag: 'TIN',
      worldId: 1,
    }
    // The same offer twice: Pia's with state 0 and the player's own with state 1.
    DATA.UserData.addExchange({ ...offer, uid: 7, state: 0, playerInfo: JSON.stringify(PIA) })
    const own = JSON.stringify(DATA.UserData.PlayerInfoData.playerInfo.data)
    DATA.UserData.addExchange({ ...offer, uid: DATA.UserData.UID, state: 1, playerInfo: own })
    // Ends in 90,061 seconds: one day, one hour, one minute and one second, so each unit of a
    // countdown has a value.
    const present = { id: 1, multiple: 2, end: DATA.ServerTime + 90_061, player: JSON.stringify(PIA) }
    DATA.UserData.Alliance.UpdateChatRewardList(some([present]))
    open(ChatTab.Alliance)
  },
  'Chat: the king’s gift'() {
    // Removes the present that the alliance sample leaves, so that the king's gift is the one on
    // show.
    DATA.UserData.Alliance.ChatRewardList = []
    DATA.UserData.UpdateThroneKingGift({
      kingUid: 7,
      isGet: 0,
      login: 0,
      isFight: 0,
      rewardId: 3207,
      playerInfo: JSON.stringify(PIA),
    })
    open(ChatTab.World)
  },
  'Chat: an invitation to move'() {
    join()
    DATA.UserData.Alliance.ChatRewardList = []
    // Zeros replace the gift of the sample above, which leaves the invitation alone.
    DATA.UserData.UpdateThroneKingGift({ kingUid: 0, isGet: 0, login: 0, isFight: 0, rewardId: 0 })
    DATA.UserData.UpdateAllianceMoveInviteData({
      uid: 7,
      time: DATA.ServerTime,
      playerInfo: JSON.stringify(PIA),
    })
    open(ChatTab.World)
  },
  'Chat: conversations'() {
    whisper('Shall we hunt together?')
    service('chatTools').DefaultOpenView = ChatTab.Private
    UI.OpenUI('ChatMainPanel')
  },
  'Chat: a conversation'() {
    whisper('Shall we hunt together?')
    // Written by the player, to show that tags and entities appear as typed.
    whisper('<color=#ff0000>Markup</color> stays text &amp; so does <br> this', DATA.UserData.StrUid)
    // Hard cases for the layout: a long word without a break, a joined emoji, text from right to
    // left beside Chinese, and a plain number.
    for (const words of ['W'.repeat(78), '👨‍👩‍👧‍👦🎉 مرحبا بالعالم 你好', '120,340']) whisper(words)
    // The uid is the one that whisper files its messages under.
    UI.OpenUI('ChatPrivatePanel', { uid: '7', name: 'Pia' })
  },
}

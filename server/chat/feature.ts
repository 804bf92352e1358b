/*
 * Joins the chat to the rest of the game: it answers the client's chat requests, fills the login
 * reply and reacts to events of players and alliances. Channel lines come from channels, private
 * conversations from rooms/history, and presents from their own module. Joining an alliance also
 * notes the newcomer, whom the neighbours' gossip later mentions. The order of steps in joined
 * matters, because the announcement lands in the same history that the new member is sent.
 */
import { CHAT_PRESENT } from '#/content/tables/settings/rewards'
import type { ChatRecord } from '#/protocol/chat'
import { ChatRoomType } from '@/core/const/chat'
import { nameOf } from '../alliance/info'
import { neighboursIn } from '../alliance/readyMade'
import type { Answers, Feature } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { seconds } from '../core/time'
import { nightsOf } from '../player/progress'
import { isNeighbour } from '../world/neighbours/neighbours'
import { allianceHistoryFor, announce, postMessage, recordOf, worldChannelOf } from './channels'
import { chatterAmong } from './chatter'
import { newcomerOf } from './gossip'
import { talkAbout, talkAtLevel } from './newcomers'
import { givePresent, mailPresents, presentAnswers, tellPresents } from './presents'
import { conversationsOf, markRead } from './rooms/history'

/** Only the client reads the text. */
const blockListOf = slice(() => ({ text: '' }))

/** The newest message of each private conversation, with the count of the unread ones. */
function overviewFor(player: Player): ChatRecord[] {
  return [...conversationsOf(player).values()].map(messages => {
    // Relies on a conversation holding at least one message, with the newest last.
    const { sender, receiver, content, time } = messages.at(-1)!
    const record = recordOf(player.server.playerOf(Number(sender))!, ChatRoomType.private, content)
    // recordOf stamps the present moment, so t is replaced by the time the message was really
    // written.
    return { ...record, tu: receiver, t: time, unRead: messages.filter(({ read }) => !read).length }
  })
}

const answers = {
  PostChatMsg: postMessage,
  CHAT_CONNECT: () => ({}),
  RequestPrivateUsers: ({ player }) => ({ chatlist: overviewFor(player) }),
  ReadChatInfo({ player, params }) {
    markRead(player, params.uid)
    return {}
  },
  SaveChatBlockList({ player, params }) {
    blockListOf(player).text = params.chatBlock
    return {}
  },
} satisfies Answers

export default {
  login(player, reply, server) {
    const chatBlock = blockListOf(player).text
    // Entries are split by semicolons, and the uid is the part before the first comma: '12,x;34,y'
    // blocks 12 and 34.
    const blocked = chatBlock.split(';').map(entry => entry.split(',')[0])
    const unread = overviewFor(player).filter(({ fu, unRead }) => unRead && !blocked.includes(fu))
    // Counts conversations, not messages: three unread lines from one sender add 1.
    reply.unReadPrivateChatNum = unread.length
    reply.chatWorldHistory = worldChannelOf(server)
    reply.chatAllianceHistory = allianceHistoryFor(player)
    reply.userStats.chatBlock = chatBlock
  },
  welcome: player => nightsOf(player) > 0 && talkAbout(player, 'back'),
  levelReached: talkAtLevel,
  deedDone(player, deed) {
    if (deed === 'beatMonster') talkAbout(player, 'monster')
    if (deed === 'loseLand') talkAbout(player, 'defeat')
  },
  alliance: {
    furnish(alliance) {
      chatterAmong(alliance)
      // An alliance without neighbours has no giver and starts without a present.
      const [giver] = neighboursIn(alliance)
      if (giver) givePresent(alliance, giver, CHAT_PRESENT, 2)
    },
    joined(alliance, player) {
      const isReadyMade = isNeighbour(player) && isNeighbour(alliance.leader)
      // Overwrites the previous newcomer, so gossip speaks of the last one only. Founders and
      // neighbours who join a neighbour's alliance are no news.
      if (!isReadyMade && player !== alliance.leader)
        Object.assign(newcomerOf(alliance), { time: seconds(), player })
      // Neighbours need no pushes, and a founder who is alone has nobody to be announced to.
      if (isNeighbour(player) || alliance.members.size === 1) return
      player.push('PUSH_CHATROOM_CHANGE', { aid: alliance.id })
      // The history goes out before announce adds its line to the channel; the other way round,
      // the history would contain the player's own arrival as well.
      for (const record of allianceHistoryFor(player)) player.push('PUSH_WORLD_CHAT', record)
      tellPresents(alliance, player)
      announce(alliance, 'chat_joined', nameOf(player))
    },
    left(alliance, player) {
      // An aid of 0 tells the client that he has no alliance room any more.
      player.push('PUSH_CHATROOM_CHANGE', { aid: 0 })
      mailPresents(alliance, player)
      tellPresents(alliance, player)
      announce(alliance, 'chat_left', nameOf(player))
    },
  },
  answers: [answers, presentAnswers],
} satisfies Feature

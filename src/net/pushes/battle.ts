import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { FMessage } from '@/framework/messages'
import { serviceInUse } from '@/framework/service'
import { handle, handleAny } from '../dispatch'
import { RequestId } from '../ids'

declare module '@/framework/events' {
  interface EventValues {
    STARTADVENTURE: [reply: object]
    ADVENTURECLICK: [reply: object]
  }
}

declare module '@/framework/messages' {
  interface MessageData {
    /** The server's reply that begins a fight, and its reply to an attack. */
    NBattle_StartAdventure: { type: number; data: object }
    NBattle_ClickAdventure: { type: number; data: object }
  }
}

/** A fight for an obstacle, not the replay of one. */
const PVE_OBSTACLE = 0
type Fight = 'STARTADVENTURE' | 'STARTA_PVE_OBSTACLE' | 'ADVENTURECLICK' | 'STARTA_PVE_OBSTACLE_ATTACK'
const fight = (
  id: (typeof RequestId)[Fight],
  message: 'NBattle_StartAdventure' | 'NBattle_ClickAdventure',
  event: 'STARTADVENTURE' | 'ADVENTURECLICK',
) =>
  handleAny(id, ({ data, ok, text }) => {
    if (!data) {
      // In place of an answer the server may say in plain words why there is none.
      if (ok && text) serviceInUse('ui')?.ShowTips(text)
      return
    }
    new FMessage(message, { type: PVE_OBSTACLE, data }).send()
    EVENT.emit(event, data)
  })
fight(RequestId.STARTADVENTURE, 'NBattle_StartAdventure', EventId.STARTADVENTURE)
fight(RequestId.STARTA_PVE_OBSTACLE, 'NBattle_StartAdventure', EventId.STARTADVENTURE)
fight(RequestId.ADVENTURECLICK, 'NBattle_ClickAdventure', EventId.ADVENTURECLICK)
fight(RequestId.STARTA_PVE_OBSTACLE_ATTACK, 'NBattle_ClickAdventure', EventId.ADVENTURECLICK)
handle(RequestId.ADVENTURE, ({ adventure, nextAdventure }) => {
  for (const level of [adventure, nextAdventure]) if (level) DATA.UserData.UpdatePVESingleData(level)
})

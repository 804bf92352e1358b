/*
 * Turns server answers about obstacle fights into a message and an event, and passes adventure
 * levels to the user data. Several request ids share one outcome, so the pairs are registered
 * through a common helper.
 */
import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { FMessage } from '@/framework/messages'
import { handle, handleAny } from '../dispatch'
import { RequestId } from '../ids'

/** A fight for an obstacle, not the replay of one. */
const PVE_OBSTACLE = 0
/**
 * The message wraps the payload together with the fight type, while the event carries the payload
 * bare. The message is sent first, and the tests compare that order.
 */
const fight = (id: RequestId, message: string, event: string) =>
  handle(id, data => {
    new FMessage(message, { type: PVE_OBSTACLE, data }).send()
    EVENT.emit(event, data)
  })
fight(RequestId.STARTADVENTURE, 'NBattle_StartAdventure', EventId.STARTADVENTURE)
fight(RequestId.STARTA_PVE_OBSTACLE, 'NBattle_StartAdventure', EventId.STARTADVENTURE)
fight(RequestId.ADVENTURECLICK, 'NBattle_ClickAdventure', EventId.ADVENTURECLICK)
fight(RequestId.STARTA_PVE_OBSTACLE_ATTACK, 'NBattle_ClickAdventure', EventId.ADVENTURECLICK)

handle(RequestId.ADVENTURE, ({ adventure, nextAdventure }) => {
  // Either level may be absent, and an absent one is skipped.
  for (const level of [adventure, nextAdventure]) if (level) DATA.UserData.UpdatePVESingleData(level)
})
handleAny(RequestId.GET_ORDER, () => EVENT.emit(EventId.GetOrderResponse))
handle(RequestId.RemoveHomeObstaclePointServer, ({ data }) => EVENT.emit(EventId.RemoveHomeObstacle, data[0]))

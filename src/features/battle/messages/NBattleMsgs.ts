import type { AreaBattleReply } from '#/protocol/battle'
import type { Id } from '#/protocol/core'
import type { NBattleForces, NBattleReportDataType } from '@/core/const/battle'
import type { BattleExtras } from '@/data/battle'
import { FMessage, type MessageName, Router, type SendArguments } from '@/framework/messages'
import type { BattleItem } from '../formation/BattleItem'

export interface Slot {
  force: NBattleForces
  pos: number
}

/** What stands in a slot; both lists are null when it was emptied. */
export interface SlotContents extends Slot {
  unit: { id: Id; armyId: number; power: number; cp: number }[] | null
  /** The capacity that its label shows. */
  maxSize: number
  datas: BattleItem[] | null
}

// The replay declares the messages that carry its steps.
declare module '@/framework/messages' {
  interface MessageData {
    /** Sets the field up: when the screen opens, and for the next level of an area. */
    NBattle_Init: undefined
    NBattle_Update_Panels: undefined
    NBattle_SetPosition: SlotContents
    /** One soldier of the slot has fallen. */
    NBattle_PosDieArmy: Slot
    /** A report begins to play. */
    NBattle_Start: undefined
    NBattle_StartReplay: undefined
    /** Shakes the field. */
    NBattle_Shock: object | undefined
    NBattle_ReportData: { type: NBattleReportDataType; data: AreaBattleReply }
    /** The slot counts of the attacker and the defender. */
    NBattle_SetCellPosList: { a: number; d: number }
    /** Which sides are emptied. */
    NBattle_ClearBattleArmys: { a: boolean; d: boolean }
    NBattle_DataBiz: { otherData: BattleExtras }
    /** Seconds. */
    NBattle_SetMarchTime: number
  }
}

type Name = Extract<MessageName, `NBattle_${string}`>

const QUEUE = 'NBattleMsgQueueName'
/** As the queue of `send`: the message doesn't wait its turn. */
export const AT_ONCE = ''

/** The battle's messages wait in one queue, so a receiver that keeps one holds up the rest until it completes it. */
export const NBattleMsgs = {
  send<N extends Name>(name: N, ...[data, queue = QUEUE]: SendArguments<N>): FMessage<N> {
    const message = new FMessage<any>(name, data, queue)
    message.send()
    return message
  },
  createBattleMsgQueue: () => Router().createQueue(QUEUE),
  /** Null before the first battle screen. */
  getBattleMsgQueue: () => Router().getQueue(QUEUE),
  clearBattleMsgQueue: () => Router().clearQueueMessages(QUEUE),
}

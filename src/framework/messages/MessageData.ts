/**
 * The routed messages and the data that they carry (`undefined` for none). Declare each message in its
 * owner's folder:
 *
 *     declare module '@/framework/messages' {
 *       interface MessageData { WorldMapJumpToTile: { x: number; y: number } }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface MessageData {}

/** Its keys are messages too (`MvcMsgs`, `SubPackMsgs`). They carry nothing unless `MessageData` says otherwise. */
// biome-ignore lint/suspicious/noEmptyInterface: the game's constants fill it
export interface SharedMessages {}

export type MessageName = keyof MessageData | keyof SharedMessages
export type DataOf<Name> = Name extends keyof MessageData
  ? MessageData[Name]
  : Name extends MessageName
    ? undefined
    : any

/** The name itself, or the advice that the compiler prints for an unknown one. */
export type KnownMessage<Name> = Name extends MessageName
  ? Name
  : 'Unknown message: correct the name, or declare it in interface MessageData of @/framework/messages'

/** The data can be left out only where a message needs none. */
export type SendArguments<Name> =
  undefined extends DataOf<Name>
    ? [data?: DataOf<Name>, queue?: string]
    : [data: DataOf<Name>, queue?: string]

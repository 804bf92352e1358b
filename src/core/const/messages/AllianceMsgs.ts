import { FMessage, type KnownMessage, type SendArguments } from '@/framework/messages'
import type { NameIn } from '../ValueOf'

/** The routed messages between the alliance's panels. */
export enum Names {
  AllianceMsgSelectIcon,
  AllianceMsgRefreshApplyView,
  AllianceMsgRefreshMainView,
  AllianceMsgRefreshFuncView,
  AllianceMsgRefreshMemberView,
  AllianceMsgRefreshMemberManageView,
  AllianceMsgCloseMainView,
  AllianceMsgCloseJoinView,
  AllianceMsgCloseMemberView,
  AllianceMsgJoinViewApply,
  AllianceMsgCloseScienceView,
  AllianceMsgBossInfoChange,
}

type KeyOf<Name extends Names> = NameIn<typeof Names, Name>

declare module '@/framework/messages' {
  interface SharedMessages extends Record<keyof typeof Names, true> {}
  interface MessageData {
    /** The badge that the player has confirmed. */
    AllianceMsgSelectIcon: { idx: number }
    /** The managed member's new rank. */
    AllianceMsgRefreshMemberManageView: { rank: number }
    /** An application is being made, or with `refused` has failed. */
    AllianceMsgJoinViewApply: { aid: number; refused?: boolean }
  }
}

/** Sends synchronously: all receivers have seen the message when this returns. */
export function send<Name extends Names>(
  name: Name,
  ...rest: SendArguments<KeyOf<Name>>
): FMessage<KeyOf<Name>> {
  const message = new FMessage<KeyOf<Name>>(Names[name] as KnownMessage<KeyOf<Name>>, ...rest)
  message.send()
  return message
}

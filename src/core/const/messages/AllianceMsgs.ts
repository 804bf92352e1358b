import { type FMessage, type SendArguments, sendMessage } from '@/framework/messages'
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

export function send<Name extends Names>(
  name: Name,
  ...rest: SendArguments<KeyOf<Name>>
): FMessage<KeyOf<Name>> {
  return sendMessage(Names[name] as KeyOf<Name>, ...rest)
}

/*
 * Stores changes to the player's castle face, nameplate, army line and head frames, then asks the
 * matching view to refresh. The refresh carries no data, so the store has to be updated first.
 */
import { MvcMsgs } from '@/core/const'
import { DATA } from '@/data'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

/**
 * `send` is called apart from its object here, so it must not rely on `this`.
 */
const { Names, send } = MvcMsgs

handle(ResponseId.PUSH_CASTLE_FACE_CHANGE, looks => {
  DATA.UserData.UpdateMyCastleFace(looks)
  send(Names.MVC_CASTLE_FACE_VIEW_REFRESH)
})
handle(ResponseId.PUSH_CASTLE_NAMEPLATE_CHANGE, looks => {
  DATA.UserData.UpdateMyCastleNameplate(looks)
  send(Names.MVC_CASTLE_NAMEPLATE_VIEW_REFRESH)
})
handle(ResponseId.PUSH_CASTLE_ARMYLINE_CHANGE, looks => {
  DATA.UserData.UpdateMyArmyLineFace(looks)
  send(Names.MVC_CASTLE_ARMYLINE_VIEW_REFRESH)
})
handle(ResponseId.PUSH_HEADFRAMES_CHANGE, looks => {
  DATA.UserData.UpdateMyHeadFrames(looks)
  send(Names.MVC_HEADFRAMES_VIEW_REFRESH)
})

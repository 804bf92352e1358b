/*
 * Passes hero lists, single heroes and skins to the user data. Only a skin change is announced
 * from here, after it is stored, with the hero and skin ids.
 */
import { MvcMsgs } from '@/core/const'
import { DATA } from '@/data'
import { handle } from '../dispatch'
import { RequestId, ResponseId } from '../ids'

const { Names, send } = MvcMsgs

handle(RequestId.HERO_GET_DATA, heroes => DATA.UserData.storeHeroData(heroes))
handle(ResponseId.PUSH_HERO_INFO, heroes => DATA.UserData.UpdateHeros(heroes))
handle(ResponseId.PUSH_HERO_SKIN_GET, skin => DATA.UserData.addHeroSkin(skin))
handle(ResponseId.PUSH_HERO_SKIN_CHANGE, change => {
  DATA.UserData.heroSkinChange(change)
  send(Names.MVC_HERO_SKIN_REFRESH, change)
})

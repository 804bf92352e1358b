/*
 * Passes an equipment slot unchanged to the user data.
 */
import { DATA } from '@/data'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.ARMY_EQUIP_INFO_PUSH, slot => DATA.UserData.UpdateArmyEquip(slot))

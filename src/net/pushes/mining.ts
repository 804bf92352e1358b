/*
 * Keeps each mine push whole as the player's strengthen data, raising no event.
 */
import { DATA } from '@/data'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.MINE_INFO, mine => DATA.UserData.SetStrengthenData(mine))

/*
 * Routes the grow road pushes to the user data, with separate methods for the full task list and
 * for updated tasks only.
 */
import { DATA } from '@/data'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.GROW_ROAD_INFO, data => DATA.UserData.updateGrowRoad(data))
handle(ResponseId.GROW_ROAD_SUPER_FLAG, data => DATA.UserData.updateGrowRoadSuperFlag(data))
handle(ResponseId.GROW_ROAD_ALL_TASK_INFO, data => DATA.UserData.updataAllGrowRoadTasks(data))
handle(ResponseId.GROW_ROAD_UPDATED_TASK_INFO, data => DATA.UserData.updataGrowRoadTasks(data))

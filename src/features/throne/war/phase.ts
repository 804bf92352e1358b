import { GameTools } from '@/core/tools'
import { DATA } from '@/data'

/** Until the war or the peace ends; empty once that time has come. */
export const phaseTimeLeft = (): string =>
  GameTools.getSimpleTimeShow(DATA.UserData.ThroneData.NextTime - DATA.ServerTime)

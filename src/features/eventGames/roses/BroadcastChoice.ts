import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'

const { ValentineAnimeShowDay, ValentineAnimeShowState } = GameDefine.LocalDataKey

/** Whether gifts of roses are played on the screen. A refusal holds for this run, and for later runs on the same day. */
export class BroadcastChoice {
  /** 0 shows them, 1 doesn't; null until the first gift of this run. */
  private state: number | null = null

  CheckShowAnime(): boolean {
    if (this.state === null) {
      const { UserData } = DATA
      const isToday = UserData.getLocalData(ValentineAnimeShowDay, 0) === GameTools.GetTimeOfDay()
      this.SaveValentineAnimeState(isToday ? UserData.getLocalData(ValentineAnimeShowState, 0) : 0)
    }
    return this.state === 0
  }

  SaveValentineAnimeState(state: number): void {
    this.state = state
    DATA.UserData.setLocalData(ValentineAnimeShowDay, GameTools.GetTimeOfDay())
    DATA.UserData.setLocalData(ValentineAnimeShowState, state)
  }
}

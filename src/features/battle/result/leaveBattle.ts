import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { NBattleModel } from '../formation/NBattleModel'
import { NBattleMsgs } from '../messages/NBattleMsgs'

/** Ends a battle's speed-up. The HUD remembers the chosen speed for the next battle. */
export function resetSpeed(): void {
  GameTools.SetTimeScale(1)
  NBattleMsgs.send('NBattle_TimeZoom', NBattleModel.BATTLE_SPEED_LOW_SPEED)
}

/** Closes the battle screen. `guideid` tells the analytics how the tutorial's battle was left. */
export function leaveBattle(guideid?: string): void {
  if (guideid && service('tutorial').GuideStep === GameDefine.GuideState.PVE)
    service('analytics').PostUserGuide({ guideid })
  UI.CloseUI('BattleMainPanel')
  resetSpeed()
}

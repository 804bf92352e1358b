/*
 * Opens plain panels that need little or no data.
 */
import { SceneName } from '@/boot/scenes/SceneName'
import { LOCAL } from '@/core/local'
import { replaceService } from '@/framework/service'
import { UI } from '@/ui'

export default {
  'A question': () => UI.OpenUI('ConfirmPanel', { content: LOCAL.getText('100248'), showMark: true }),
  'Build bar': () => UI.OpenUI('BuildingListPanel'),
  'Level up': () => UI.OpenUI('LevelUpPopUpPanel'),
  'Slow login': () => {
    // Must come before the panel opens, so that the scene's name already reads LOGIN then.
    replaceService('scenes', { CurSceneName: SceneName.LOGIN })
    UI.OpenUI('RestartGame', { startOver() {} })
  },
}

import { expect, test } from 'vitest'
import '@/boot/features'
import { FWSEnv } from '@/framework/errors'
import { findPanel, OpenAnime, panelNames, UIDataFrameType, UIDataInfo, UIType } from '.'

test('every feature has described its panels, each under a name and a prefab of its own', () => {
  const panels = panelNames().map(name => findPanel(name)!)
  expect(panels.length).toBeGreaterThan(250)
  expect(new Set(panels).size - new Set(panels.map(panel => panel.ownPath)).size).toBe(0)
  expect(findPanel('ConfirmPanel')).toEqual(
    new UIDataInfo('ConfirmPanel', UIType.TYPE_TIPS, 'ui', OpenAnime.GrowOnly),
  )
  expect(findPanel('NoSuchPanel')).toBeUndefined()
})

test('a framed panel opens its frame, the others their prefab', () => {
  expect(findPanel('BagPanel')!.fullPath).toBe('ko_prefab/ui/comm/UIFrameScreen')
  expect(findPanel('ProbabilityPanel')!.frameOptions).toEqual({
    frame: UIDataFrameType.Dialog,
    title: 'public179',
    width: 590,
    height: 375,
  })
  expect(findPanel('LevelPanel')!.fullPath).toBe('ko_prefab/LevelPanel')
})

test('the battle panel follows the developer’s switch', () => {
  const names = [true, false].map(isNew => {
    FWSEnv.USE_NEW_BATTLE_SYSTEM = isNew
    return findPanel('BattleMainPanel')!.name
  })
  FWSEnv.USE_NEW_BATTLE_SYSTEM = true
  expect(names).toEqual(['NBattleMain', 'BattleMain'])
})

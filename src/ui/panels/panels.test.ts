import { expect, expectTypeOf, test } from 'vitest'
import { allPictures, picture } from '#/assets/art/catalogue'
import { builtPanels } from '#/tests/builtPanels'
import { DialogContentComponent, FWSComponent } from '@/display/component'
import { assets, installAssets, instantiate, Prefab } from '@/engine'
import { FWSEnv } from '@/framework/errors'
import { replaceService } from '@/framework/service'
import { BaseUI, type UIManager, UITYPEPOP } from '@/ui'
import { findPanel, OpenAnime, panelNames, UIDataFrameType, UIDataInfo, UIType } from '.'

installAssets({ pictures: { find: picture, paths: allPictures } })
replaceService('local', { getText: String, IsLoaded: false })

const sources = Object.values(
  import.meta.glob<string>('/src/**/feature.ts', { eager: true, query: '?raw', import: 'default' }),
).join('\n')

test.each(panelNames())('%s has a prefab name of its own', name => {
  // Open panels are known by that name, whatever their folder.
  const one = findPanel(name)!
  const twins = panelNames().filter(other => findPanel(other) !== one && findPanel(other)!.name === one.name)
  expect(twins).toEqual([])
})

test.each(builtPanels)('%s takes its arguments from the class that its prefab mounts', async name => {
  const { ownPath, frameOptions } = findPanel(name)!
  const prefab = await new Promise<Prefab>((resolve, reject) =>
    assets.load(ownPath, Prefab, (error, found) => (found ? resolve(found) : reject(error))),
  )
  const root = instantiate(prefab)
  const mounted = frameOptions ? root.getComponent(DialogContentComponent) : root.getComponent(BaseUI)
  // The battle's whole screen takes no arguments.
  if (!frameOptions && !mounted && root.getComponent(FWSComponent)) return
  expect(mounted, 'a DialogContentComponent in a frame, else a BaseUI').not.toBe(null)
  const named = sources.match(new RegExp(`\\b${name}: panel<(\\w+)>`))?.[1]
  expect(named, `describe it as ${name}: panel<ItsClass>(…)`).toBe(mounted!.constructor.name)
})

test('wrong openings don’t compile', () => {
  // Never called: the compiler is the test.
  const open = (ui: UIManager) => {
    ui.OpenUI('DetailDesPanel', ui.popLayer, 'name', 'desc')
    // @ts-expect-error not what its onShow takes
    ui.OpenUI('DetailDesPanel', 42)
    // @ts-expect-error arguments are missing
    ui.OpenUI('DetailDesPanel')
    // @ts-expect-error the content of a frame is checked too
    ui.OpenUI('ProbabilityPanel', { type: 'hero', params: 1 })
    // @ts-expect-error its class declares no arguments
    ui.OpenUI('LevelUpPopUpPanel', 1)
    // @ts-expect-error no such panel
    ui.OpenUI('DetailDescPanel')
    // @ts-expect-error a description would get round the check
    ui.OpenUI(findPanel('DetailDesPanel')!, 42)
    // @ts-expect-error a pop-up that waits is checked too
    ui.UIPOPDATAS.push({ type: UITYPEPOP.UNLOCKITEM, data: 42 })
  }
  expectTypeOf(open).toBeFunction()
})

test('a panel is found by its name', () => {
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
  expect(findPanel('ConfirmPanel')!.fullPath).toBe('ko_prefab/ui/ConfirmPanel')
})

test('the battle panel follows the developer’s switch', () => {
  const names = [true, false].map(isNew => {
    FWSEnv.USE_NEW_BATTLE_SYSTEM = isNew
    return findPanel('BattleMainPanel')!.name
  })
  FWSEnv.USE_NEW_BATTLE_SYSTEM = true
  expect(names).toEqual(['NBattleMain', 'BattleMain'])
})

/*
 * Runs the component in a scene against a replaced science service, once on enabling and once
 * after an event.
 */
import { expect, test } from 'vitest'
import { Node, Scene, stage } from '@/engine'
import { EVENT } from '@/framework/events'
import { purgeServices, replaceService } from '@/framework/service'
import { BuildingBtnSciencePoint } from './BuildingBtnSciencePoint'

test('an arrow shows while anything can be researched', () => {
  purgeServices()
  // The last group in the component's list, so the arrow shows only if the search gets that far.
  let open = 302_000
  replaceService('science', {
    GetScienceCanLearnByGroupId: (group: number) => ({ result: group === open, errStr: '' }),
  })
  const [button, jiantou, scene] = [new Node(), new Node(), new Scene()]
  button.addComponent(Object.assign(new BuildingBtnSciencePoint(), { jiantou }))
  scene.addChild(button)
  stage.run(scene)
  const seen = [jiantou.active]
  // No group has this number, so nothing is learnable any more.
  open = 0
  EVENT.emit('Science_Update')
  expect([...seen, jiantou.active]).toEqual([true, false])
})

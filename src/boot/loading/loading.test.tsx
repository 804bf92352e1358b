/*
 * Pins down three parts of start-up: when repeated failures call for another host, how much of a
 * damaged table is kept, and how the loading screen answers messages. The tests share global
 * services, so those that touch them purge first.
 */
import { expect, test } from 'vitest'
import { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { Label, Node, ProgressBar, Scene, stage } from '@/engine'
import { purgeServices, replaceService } from '@/framework/service'
import { takeTable } from './coreTasks'
import { HostWatch } from './HostWatch'
import { LoadingComponent } from './LoadingComponent'

// The 50th failure comes after 49 pauses: 49 × 500 ms is 24.5 s, 49 × 700 ms is 34.3 s and 49 ×
// 1300 ms is 63.7 s. Only the middle span asks for another host.
test.each([
  ['49 failures', 49, 1000, false],
  ['50 within half a minute', 50, 500, false],
  ['50 within a minute', 50, 700, true],
  ['50 over more than a minute', 50, 1300, false],
])('another host is asked after many failures over a while: %s', (_, count, pause, isTime) => {
  const watch = new HostWatch()
  const answers = Array.from({ length: count }, (_, i) => watch.failed(i * pause))
  expect(answers.includes(true)).toBe(isTime)
})

test('a damaged table is used as far as it goes, one beyond reading is missing', () => {
  purgeServices()
  takeTable('job', 'id\nid\nint\n1')
  takeTable('guide', 'id')
  expect([TABLE.getTableGroup('job') !== undefined, TABLE.getTableGroup('guide')]).toEqual([true, undefined])
})

test('the login moves the bar step by step; texts show once there is a language', () => {
  purgeServices()
  replaceService('analytics', { PostActionWithTime: () => {} })
  const label = () => new Node().addComponent(Label)
  const screen = new LoadingComponent()
  const nodes = { healthNode: new Node(), pubNode: new Node(), bottomNode: new Node(), mask: new Node() }
  const labels = { progressLabel: label(), versionLabel: label(), loadingText: label() }
  const progressBar = new Node().addComponent(ProgressBar)
  Object.assign(screen, nodes, labels, { progressBar })
  const scene = new Scene()
  scene.addChild(new Node())
  scene.children[0]!.addComponent(screen)
  stage.run(scene)
  progressBar.progress = 0.9
  // The label is read right after each send, so the bar must answer at once. It doesn't show the
  // mark itself: 0.94 gives 92%, and the lower 0.91 doesn't pull it back.
  const seen = [0.94, 0.91, 0.98, 1].map(mark => {
    MvcMsgs.send(MvcMsgs.Names.UPDATE_PROGRESS, mark)
    return labels.progressLabel.text
  })
  expect(seen).toEqual(['92%', '92%', '94%', '94%'])
  MvcMsgs.send(MvcMsgs.Names.MVC_SET_LOADING_TEXT, 'hello')
  expect([LOCAL.IsLoaded, labels.loadingText.text]).toEqual([false, ''])
})

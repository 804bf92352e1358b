/*
 * Checks when an `Asker` holds a request back and what becomes of a late answer. `NET.send` is
 * replaced by a mock that only records its calls, so a request stays pending until the test runs
 * the recorded callback itself. Locks are shared between askers, which is why rows normally get
 * different item ids.
 */
import { expect, test, vi } from 'vitest'
import { FakeHost, installHost, Node, Scene, stage } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { replaceService } from '@/framework/service'
import { NET, NO_ANSWER, Reply, RequestId } from '@/net'
import { BaseUI } from '../base'
import { Asker } from './Asker'

/** What a request waits for holds back other views too, so each row has an item of its own. */
let items = 0

/**
 * Ids go up by ten, so a test can raise its own, say from 10 to 11, without meeting the next row's
 * 20. Passing an id builds a second panel for the same item.
 */
function rowInPanel(itemid = (items += 10)) {
  const [panel, row] = [new Node('panel').addComponent(BaseUI), new Node('row').addComponent(ComponentBase)]
  const scene = new Scene()
  stage.run(scene)
  panel.node.addChild(row.node)
  scene.addChild(panel.node)
  const view = { panel, itemid }
  const asker = new Asker(row, () => view.itemid)
  // The reset starts a new list of calls for this row, while a `sent` handed out earlier keeps its
  // own.
  const { mock } = vi
    .spyOn(NET, 'send')
    .mockReset()
    .mockImplementation(() => {})
  const [show, always] = [vi.fn(), vi.fn()]
  const tap = () =>
    asker.send(RequestId.ITEM_USE, { itemid: view.itemid, amount: 1 }).always(always).draw(show)
  // Answers the latest request sent since the last reset, whichever row sent it.
  const answer = (status = 0) => mock.lastCall![2]!(new Reply<any>(status, '{}'))
  return { view, asker, show, always, tap, answer, sent: mock.calls }
}

test('a double tap sends once, and a failure ends the lock; another request doesn’t wait', () => {
  const { view, tap, answer, sent, show } = rowInPanel()
  tap()
  tap()
  expect(sent).toHaveLength(1)
  answer(NO_ANSWER)
  tap()
  expect([sent.length, show.mock.calls.length]).toEqual([2, 1])
  // Other parameters make another request, so it goes out although the previous one is still
  // pending.
  view.itemid++
  tap()
  expect(sent).toHaveLength(3)
})

test('whoever asks for the same again after a while is told that it is on its way', () => {
  const host = new FakeHost()
  installHost(host)
  const { view, tap, sent } = rowInPanel()
  const ShowTips = vi.fn()
  replaceService('ui', { ShowTips })
  tap()
  tap()
  expect(ShowTips).not.toHaveBeenCalled()
  // Taps in the same moment are swallowed silently; after two seconds the player gets a tip
  // instead.
  host.advance(2)
  tap()
  expect([ShowTips.mock.calls.length, sent.length]).toEqual([1, 1])
  // He closes the panel, opens it again, and taps once more.
  const again = rowInPanel(view.itemid)
  again.tap()
  expect([ShowTips.mock.calls.length, again.sent.length]).toEqual([2, 0])
  // The first request is answered through its own list, as the reset for the second row has
  // cleared the mock's last call.
  sent[0]![2]!(new Reply<any>(0, '{}'))
  again.tap()
  expect(again.sent).toHaveLength(1)
  again.answer()
})

test('a second tap waits for the answer to the first; in a panel that was opened again it ends without one', () => {
  const host = new FakeHost()
  installHost(host)
  const { view, tap, show } = rowInPanel()
  const endings = () => {
    host.advance(0.1)
    return show.mock.calls.map(([{ status }]) => status)
  }
  tap()
  tap()
  expect(endings()).toEqual([])
  // Counts as a new opening. The next tap belongs to it and so may draw its `NO_ANSWER`, while the
  // earlier two no longer can.
  view.panel.onShow_Init([])
  tap()
  expect(endings()).toEqual([NO_ANSWER])
})

// Each change breaks one condition of `isShown`: the subject, the active hierarchy, the opening
// count or the live view.
test.each<[string, (view: ReturnType<typeof rowInPanel>['view']) => unknown]>([
  ['shows another item', view => view.itemid++],
  ['is in a kept panel', ({ panel }) => panel.node.removeFromParent()],
  ['is in a panel that was opened again', ({ panel }) => panel.onShow_Init([])],
  ['is destroyed', ({ panel }) => panel.node.destroy()],
])('a late answer draws nothing, but is heard, when the row %s', (_, change) => {
  const { view, asker, tap, answer, show, always } = rowInPanel()
  tap()
  change(view)
  answer()
  expect([show.mock.calls.length, always.mock.calls.length, asker.isWaiting]).toEqual([0, 1, false])
})

/*
 * Exercises three components on a fake host: each case adds a node to a fresh scene, changes DATA
 * or the screen size, and reads the result off the node. The host goes on by a frame only in the
 * shared setup, so the cases expect the components to react at once, both on entering the scene
 * and on a change of the data.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { startAnew, toldBy } from '#/tests/pushed'
import { DATA } from '@/data'
import { director, FakeHost, installHost, Label, Node, Scene, screen, stage, Widget } from '@/engine'
import { EVENT } from '@/framework/events'
import { AutoTimingItem } from './AutoTimingItem'
import { ButtonSwitch } from './ButtonSwitch'
import { FullScreenFit } from './FullScreenFit'

const host = new FakeHost()
installHost(host)
director.run()

beforeEach(() => {
  startAnew()
  stage.run(new Scene())
  host.advance(0.1)
})

function badge(fields: Partial<AutoTimingItem>) {
  const [node, time] = [new Node(), new Node().addComponent(Label)]
  // The fields are set before the node joins the scene, because the countdown case reads the label
  // right after this call.
  const one = Object.assign(new AutoTimingItem(), { BaseNode: new Node(), LabTime: time, ...fields })
  node.addComponent(one)
  stage.scene!.addChild(node)
  return one
}

test.each([true, false])('a badge counts down to its time; it then hides: %s', TimingShow => {
  // Stores the moment of the end, not a duration.
  const left = (seconds: number) => DATA.UserData.setLocalData('Sale', DATA.ServerTime + seconds)
  left(2)
  const { BaseNode, LabTime } = badge({ TimeKey: 'Sale', TimingShow })
  expect([BaseNode.active, LabTime.text]).toEqual([true, '00:00:02'])
  // 3661 seconds are 3600 + 60 + 1, hence 01:01:01 below. The write to another key must not
  // disturb that text.
  left(3661)
  DATA.UserData.setLocalData('Other', 5)
  expect(LabTime.text).toBe('01:01:01')
  // At zero the label keeps its last text, and only a badge with `TimingShow` hides its node.
  left(0)
  expect([BaseNode.active, LabTime.text]).toEqual([!TimingShow, '01:01:01'])
})

test('the badge of the double unit offers it again', () => {
  const sale = badge({ TimeKey: 'Sale' })
  const unit = badge({ TimeKey: 'ExtraArmyRewardTime' })
  // Clicks both badges and counts what that tells, so 1 means that just one of the two clicks had
  // an effect.
  const opened = () => toldBy(() => [sale, unit].forEach(one => void one.OnAutoTimingBtnClick())).length
  expect(opened()).toBe(0)
  DATA.UserData.setLocalData('ExtraArmyRewardId', 10005)
  expect(opened()).toBe(1)
})

test.each([
  [{ level: 10 }, [9, 0], [10, 0]],
  [{ taskID: 1 }, [1, 1], [1, 2]],
  [{ taskID: 1, level: 5 }, [4, 2], [5, 2]],
])('a switch with %j waits for its condition', (fields, before, after) => {
  const { UserData } = DATA
  // Sets level and quest state together, then emits the same event for either condition. In the
  // last row the quest state is 2 from the start, so [4, 2] fails on the level alone.
  const reach = ([Level, State]: number[]) => {
    Object.assign(UserData, { Level, Quests: [{ Id: 1, State }] })
    EVENT.emit('Exp_Update')
  }
  reach(before)
  const node = new Node()
  node.addComponent(Object.assign(new ButtonSwitch(), fields))
  stage.scene!.addChild(node)
  expect(node.active).toBe(false)
  reach(after)
  expect(node.active).toBe(true)
  // The switch works both ways: it hides again once the condition no longer holds.
  reach(before)
  expect(node.active).toBe(false)
  node.destroy()
})

test.each([
  [1125, 2436, 58.0267],
  [1080, 1920, 7],
])('a panel keeps clear of a notch at %i × %i', (width, height, top) => {
  screen.resize({ width, height })
  const node = new Node()
  // The margin of 7 is there before the fit is added; the 1080 × 1920 row expects it unchanged.
  const widget = Object.assign(node.addComponent(Widget), { top: 7 })
  node.addComponent(FullScreenFit)
  stage.scene!.addChild(node)
  expect(widget.top).toBeCloseTo(top, 3)
  vi.restoreAllMocks()
})

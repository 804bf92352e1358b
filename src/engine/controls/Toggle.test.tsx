/*
 * Checks which toggle ends up on and which handlers run when toggles of a group are tapped or set
 * from code. `panel` wires three tabs to a `Territory`, which logs the calls and counts redraws in
 * `cards`; the setup before each test builds a fresh one.
 */
import { beforeEach, expect, test } from 'vitest'
import { Component, Node, on, prefab, Scene, stage, Toggle, ToggleGroup, tap } from '@/engine'

const TABS = ['fortress', 'mine', 'defence']

/** Only its first tab is open yet; the others put the choice back. */
class Territory extends Component {
  toggles: Toggle[] = []
  log: string[] = []
  needRefresh = true
  cards = 0

  open(toggle: Toggle, text: string) {
    this.log.push(`${toggle.node.name} ${text}`)
    this.refresh()
  }

  locked() {
    // `check` runs the first tab's handlers at once, down to `refresh`. The flag has to be cleared
    // before, so that this refresh is skipped and sets it again.
    this.needRefresh = false
    this.toggles[0]!.check()
  }

  chosen(toggle: Toggle) {
    this.log.push(`group ${toggle.node.name}`)
  }

  refresh() {
    if (this.needRefresh) this.cards++
    this.needRefresh = true
  }
}

/**
 * Two tabs start checked, and the group leaves the first one on, which gives '100' below.
 */
const panel = prefab(() => (
  <Node name="panel">
    <Territory />
    <Node name="tabs">
      {TABS.map((name, index) => (
        <Node name={name} x={100 + index * 100} y={100} size={{ width: 90, height: 90 }}>
          <Toggle isChecked={index < 2} checkEvents={[on(Territory, index ? 'locked' : 'open', 'tapped')]} />
        </Node>
      ))}
      <ToggleGroup checkEvents={[on(Territory, 'chosen')]} />
    </Node>
  </Node>
))

let territory: Territory
let tabs: Node
const lit = () => territory.toggles.map(toggle => Number(toggle.isChecked)).join('')

beforeEach(() => {
  const scene = new Scene()
  stage.run(scene)
  const root = panel.instantiate()
  territory = root.getComponent(Territory)!
  territory.toggles = root.getComponentsInChildren(Toggle)
  tabs = root.find('tabs')!
  scene.addChild(root)
})

test('at most one toggle of a group is on, whoever sets it', () => {
  expect(lit()).toBe('100')
  territory.toggles[2]!.isChecked = true
  expect(lit()).toBe('001')
  const newcomer = new Node('newcomer')
  const toggle = newcomer.addComponent(Toggle)
  toggle.isChecked = true
  // Checked before it joins, the newcomer gives way to the third tab, which is on already; once
  // that one is destroyed it can be switched on.
  tabs.addChild(newcomer)
  expect([lit(), toggle.isChecked]).toEqual(['001', false])
  territory.toggles[2]!.node.destroy()
  toggle.isChecked = true
  expect(toggle.isChecked).toBe(true)
  expect(territory.log).toEqual([])
})

test('a refused tab runs the handler of the tab that stays, once, and no update is lost after it', () => {
  tap(territory.toggles[1]!.node)
  expect(lit()).toBe('100')
  // The handler of 'mine' checks 'fortress' while 'mine' is still reporting. Back there
  // `isChecked` has changed, so the group hears nothing of 'mine'.
  expect(territory.log).toEqual(['fortress tapped', 'group fortress'])
  expect([territory.cards, territory.needRefresh]).toEqual([0, true])
  territory.refresh()
  expect(territory.cards).toBe(1)
})

test('a tap on the lit toggle of a group runs its handlers, a single toggle flips', () => {
  const [first] = territory.toggles
  tap(first!.node)
  expect([first!.isChecked, territory.cards]).toEqual([true, 1])
  // Without a group a tap flips the toggle instead of keeping it on.
  tabs.getComponent(ToggleGroup)!.destroy()
  const mark = (first!.checkMark = new Node('mark'))
  tap(first!.node)
  expect([first!.isChecked, mark.active, territory.cards]).toEqual([false, false, 2])
  tap(first!.node)
  expect([first!.isChecked, mark.active]).toEqual([true, true])
})

/*
 * Plays taps, drags and presses on a panel whose row is a button with a smaller button inside,
 * then checks which handlers ran, in which order, and how the row looks. Handlers and listeners
 * write to the shared `log`. Each test gets a new scene, panel and `log`, but the host is the same
 * for all.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  Button,
  Component,
  director,
  drag,
  EventHandler,
  FakeHost,
  installHost,
  instantiate,
  Node,
  on,
  prefab,
  press,
  Scene,
  Sprite,
  SpriteFrame,
  stage,
  type TouchEvent,
  tap,
} from '@/engine'

let log: string[]

class Panel extends Component {
  use(event: TouchEvent, text: string) {
    log.push(`${event.target.name} ${text}`)
  }
}

const size = { width: 100, height: 100 }
const panel = prefab(() => (
  <Node name="panel" x={300} y={300} size={{ width: 400, height: 400 }}>
    <Panel />
    <Node name="row" size={size}>
      <Button clickEvents={[on(Panel, 'use', 'row')]} />
      <Sprite />
      <Node name="delete" x={20} size={{ width: 20, height: 20 }}>
        <Button clickEvents={[on(Panel, 'use', 'delete')]} />
      </Node>
    </Node>
  </Node>
))

const host = new FakeHost()
let row: Node
let button: Button

beforeEach(() => {
  installHost(host)
  const scene = new Scene()
  stage.run(scene)
  const root = panel.instantiate()
  scene.addChild(root)
  row = root.find('row')!
  button = row.getComponent(Button)!
  log = []
  host.advance(1)
})

test('a tap runs the bound handlers, then those added later; a drag away does not', () => {
  row.on('touch-end', () => log.push('raw'))
  row.on('click', (event: TouchEvent) => log.push(`listener ${event.target.name}`))
  button.clickEvents.push(new EventHandler(row.parent, 'Panel', 'use', 'added'))
  tap(row)
  // 'raw' comes last although it was added first: the button handles the touch before the node's
  // own listeners, and runs `clickEvents` before it emits 'click'.
  expect(log).toEqual(['row row', 'row added', 'listener row', 'raw'])
  drag(row, { x: 200, y: 0 })
  // Still the four entries of the tap: the drag adds not even 'raw'.
  expect(log).toHaveLength(4)
})

test('a row template that lay in the emptied list still makes rows, each with its own handlers', () => {
  const list = row.parent!
  list.detachChildren()
  director.frame(0.1)
  for (const name of ['a', 'b']) {
    const copy = instantiate(row)
    copy.name = name
    // The copies stand 200 apart and are 100 high, so a tap meets only one of them.
    copy.y = name === 'a' ? 100 : -100
    // Each copy needs handlers of its own: if the list were shared, the last tap on `row` would
    // log these endings too.
    copy.getComponent(Button)!.clickEvents[0]!.customEventData += ` ${name}`
    list.addChild(copy)
  }
  director.frame(0.1)
  tap(list.find('b')!)
  tap(list.find('a')!)
  list.destroyChildren()
  list.addChild(row)
  host.advance(1)
  tap(row)
  expect(log).toEqual(['b row b', 'a row a', 'row row'])
})

test('of nested buttons only the innermost is clicked, also when it is switched off', () => {
  const inner = row.find('delete')!
  tap(inner)
  // A disabled button still claims the touch through `event.pressed`, so the row around it is not
  // pressed in its place.
  inner.getComponent(Button)!.interactable = false
  tap(inner)
  expect(log).toEqual(['delete delete'])
})

test('a button that was hidden, or switched off, under the finger is not clicked', () => {
  const hide = press(row)
  // Hiding ends the press through `onDisable`, and showing the row again does not bring it back.
  row.active = false
  row.active = true
  hide.lift()
  const lock = press(row)
  button.interactable = false
  lock.lift()
  expect(log).toEqual([])
})

test('it gives way under the finger, comes back, and leaves the scale to a handler that sets it', () => {
  row.scale = 2
  const finger = press(row)
  director.frame(0.1)
  // The pressed scale multiplies the node's own: 2 × 0.94 = 1.88.
  expect(row.scale).toBeCloseTo(1.88)
  finger.lift()
  director.frame(0.1)
  expect(row.scale).toBe(2)
  // The handler runs after the release but before the scale has come back, so the way back must
  // not overwrite the 3.
  row.once('click', () => (row.scale = 3))
  const second = press(row)
  director.frame(0.1)
  second.lift()
  director.frame(0.1)
  expect(row.scale).toBe(3)
  press(row)
  director.frame(0.1)
  row.active = false
  // No frame runs in between: `onDisable` drops the squash, and the scale is back at once.
  expect(row.scale).toBe(3)
})

test('the picture shows the state; without one for it, a locked button is grey', () => {
  const sprite = row.getComponent(Sprite)!
  button.interactable = false
  expect(sprite.gray).toBe(true)
  button.interactable = true
  expect(sprite.gray).toBe(false)
  const [normal, pressed, disabled] = ['normal', 'pressed', 'disabled'].map(name => new SpriteFrame(name))
  // Setting `frames` draws nothing by itself; the press that follows shows the first of them.
  button.frames = { normal: normal!, pressed, disabled }
  const finger = press(row)
  expect(sprite.spriteFrame).toBe(pressed)
  finger.lift()
  expect(sprite.spriteFrame).toBe(normal)
  button.interactable = false
  // A picture for the disabled state takes the place of the grey.
  expect([sprite.spriteFrame, sprite.gray]).toEqual([disabled, false])
})

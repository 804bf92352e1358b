/*
 * Checks what a copy of a living node takes over and what stays behind, and what a pool does to
 * the nodes put into it. The copy test changes a detached template in several ways, then compares
 * the copy with it and uses the copy's handlers to see that they reach the copy alone. The pool
 * test runs frames to see whether motion and timers go on.
 */
import { expect, test } from 'vitest'
import {
  Component,
  director,
  EventHandler,
  instantiate,
  Label,
  moveTo,
  Node,
  NodePool,
  on,
  prefab,
  ref,
  runAction,
  Scene,
  SizeMode,
  Sprite,
  SpriteFrame,
  stage,
  Texture,
} from '@/engine'

class Press extends Component {
  /**
   * Makes the list go along by its name, whether a tag or code has filled it. Fields that are
   * neither listed here nor set on a tag, such as the row's taps, start afresh in a copy.
   */
  static override readonly copied = ['clickEvents']
  clickEvents: EventHandler[] = []
}

class Row extends Component {
  title!: Label
  icons: Sprite[] = []
  owner?: Node
  offset = { x: 1, y: 2 }
  taps: string[] = []
  tap(text: string) {
    this.taps.push(text)
  }
}

const rowPrefab = prefab(() => {
  const [title, icon] = [ref(Label), ref(Sprite)]
  return (
    <Node name="row" width={600}>
      <Row title={title} icons={[icon]} offset={{ x: 1, y: 2 }} />
      <Node name="title">
        <Label ref={title} text="?" />
      </Node>
      <Node name="icon">
        <Sprite ref={icon} />
        <Press clickEvents={[on(Row, 'tap', 'use')]} />
      </Node>
    </Node>
  )
})

test('a copy of a hidden, detached row is a row of its own with the same looks', () => {
  const [template, elsewhere] = [instantiate(rowPrefab), new Node()]
  const row = template.getComponent(Row)!
  const [icon] = row.icons as [Sprite]
  Object.assign(template, { active: false, opacity: 100, angle: 30 })
  row.title.text = 'Captain'
  // Set by code and not on the tag, so the copy does not get it.
  row.owner = elsewhere
  row.tap('private')
  icon.spriteFrame = new SpriteFrame('coin', new Texture('', 64, 64))
  // Differs from the 64 by 64 frame on purpose: setting the frame in the copy may resize its node,
  // so the copied size has to be put back last.
  icon.node.setSize(30, 40)
  icon.node.getComponent(Press)!.clickEvents[0]!.customEventData = 'sell'
  // Its target is the template itself and must become the copy; otherwise "added" would land in
  // the template's taps.
  icon.node.getComponent(Press)!.clickEvents.push(new EventHandler(template, 'Row', 'tap', 'added'))
  let heard = 0
  template.on('heard', () => heard++)

  const copy = instantiate(template)
  const copied = copy.getComponent(Row)!
  expect([copy.active, copy.opacity, copy.angle, copy.width]).toEqual([false, 100, 30, 600])
  expect(copied.title).toBe(copy.find('title')!.getComponent(Label))
  expect(copied.title.text).toBe('Captain')
  expect(copied.title.node.size).toEqual(row.title.node.size)
  const [copiedIcon] = copied.icons as [Sprite]
  expect(copiedIcon.node).toBe(copy.find('icon'))
  expect([copiedIcon.spriteFrame, copiedIcon.sizeMode]).toEqual([icon.spriteFrame, SizeMode.Trimmed])
  expect(copiedIcon.node.size).toEqual({ width: 30, height: 40 })
  expect(copied.owner).toBeUndefined()
  // Plain objects are copied too, not shared, so the change stays in the copy.
  copied.offset.x = 9
  expect(row.offset.x).toBe(1)

  // No values are passed, so the handler's own text is the first argument that tap gets.
  EventHandler.emitEvents(copiedIcon.node.getComponent(Press)!.clickEvents)
  expect([copied.taps, row.taps]).toEqual([['sell', 'added'], ['private']])
  copy.emit('heard')
  expect(heard).toBe(0)
  // Works only if the copy also knows which of its fields were bound.
  expect(instantiate(copy).getComponent(Row)!.title.text).toBe('Captain')
})

test('a pool keeps a node once and ends what moves in it, but not its timers', () => {
  const [scene, pool, panel, part] = [new Scene(), new NodePool(), new Node(), new Node()]
  stage.run(scene)
  panel.addChild(part)
  scene.addChild(panel)
  let ticks = 0
  part.addComponent(Press).schedule(() => ticks++)
  runAction(part, moveTo(1, { x: 100, y: 0 }))
  director.frame(0.1)
  const { x } = part

  pool.put(panel)
  // The second put changes nothing; a double entry would let the last take below return the panel
  // again instead of null.
  pool.put(panel)
  expect([pool.size, scene.childCount]).toEqual([1, 0])
  scene.addChild(pool.take()!)
  director.frame(0.1)
  // The place is that of the first frame, as the action ended in the pool. The timer has ticked
  // once in each of the two frames.
  expect([part.x, ticks, pool.take()]).toEqual([x, 2, null])

  pool.put(panel)
  pool.clear()
  // Destroyed nodes stay valid until a frame has ended them.
  director.frame(0.1)
  expect([pool.size, panel.isValid]).toEqual([0, false])
})

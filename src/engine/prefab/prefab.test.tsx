/*
 * Checks that each instance of a prefab gets its own bindings and that wrong attributes are caught
 * by the types. The first test runs a handler of one instance and looks at both; the second has
 * its substance in the type check and does nothing when run.
 */
import { expect, test } from 'vitest'
import { Component, EventHandler, Node, on, type Prefab, prefab, ref } from '@/engine'

class Title extends Component {
  text = ''
  size?: number
}

class Press extends Component {
  clickEvents: EventHandler[] = []
}

class Panel extends Component {
  /**
   * Neither optional nor nullable, so a tag must bind it. The fields below may be left out: one is
   * an array, one nullable, one a text.
   */
  itemName!: Title
  rows: Node[] = []
  extra: Node | null = null
  used = ''
  UseItem(_event: unknown, text: string) {
    this.used = text
  }
}

const panel: Prefab = prefab(() => {
  // Made inside the build function, so each instance has a reference of its own.
  const name = ref(Title)
  return (
    <Node name="Panel" width={640}>
      <Panel itemName={name} />
      <Node y={420}>
        <Title ref={name} text="1" />
      </Node>
      <Node name="use">
        <Press clickEvents={[on(Panel, 'UseItem', 'all')]} />
      </Node>
    </Node>
  )
})

test('a prefab binds fields and handlers anew in each instance', () => {
  const [one, two] = [panel.instantiate(), panel.instantiate()]
  const component = one.getComponent(Panel)!
  expect(component.itemName.text).toBe('1')
  expect(component.itemName.node.y).toBe(420)
  // The method gets "event" first and the prefab's text "all" second.
  EventHandler.emitEvents(one.find('use')!.getComponent(Press)!.clickEvents, 'event')
  expect([component.used, two.getComponent(Panel)!.used]).toEqual(['all', ''])
})

test('the compiler finds wrong attributes', () => {
  const name = ref(Title)
  const press = ref(Press)
  // The function is never called; only its types matter. Each expected error must occur, since the
  // compiler also reports a marker that has no error below it.
  void (() => [
    // @ts-expect-error the field must be bound
    <Panel />,
    // @ts-expect-error no such field
    <Panel itemName={name} itemNme={1} />,
    // @ts-expect-error a reference of the wrong kind
    <Panel itemName={press} />,
    // @ts-expect-error a wrong value
    <Title text={1} />,
    // @ts-expect-error no such method
    on(Panel, 'UsItem'),
    // @ts-expect-error no such attribute
    <Node colour={1} />,
  ])
})

/*
 * A small scene built by hand checks the helpers through which play tests read and touch the
 * screen. Before each test a new host and scene are set up and the clicks are collected in one
 * list, so each test starts with an empty record.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  Button,
  director,
  EditBox,
  FakeHost,
  installHost,
  Label,
  Node,
  prefab,
  ref,
  Scene,
  stage,
} from '@/engine'
import { drag, screenTexts, tap, text, type } from './program/screen'

const size = { width: 200, height: 50 }

const bag = prefab(() => {
  const written = ref(Label)
  return (
    <Node name="BagPanel" x={320} y={500} size={{ width: 600, height: 600 }}>
      {['Axe', 'Rope'].map((item, i) => (
        <Node name="row" y={i * 100} size={size}>
          <Button />
          <Label text={item} />
        </Node>
      ))}
      <Node name="secret" active={false}>
        <Label text="hidden" />
      </Node>
      <Node name="name" y={-100} size={size}>
        <EditBox label={written} />
        <Node>
          <Label ref={written} />
        </Node>
      </Node>
    </Node>
  )
})

let tapped: string[]

beforeEach(() => {
  installHost(new FakeHost())
  tapped = []
  const scene = new Scene()
  stage.run(scene)
  scene.addChild(bag.instantiate())
  for (const button of scene.getComponentsInChildren(Button))
    button.node.on('click', () => tapped.push(button.getComponent(Label)!.text))
  // One frame runs before any test looks at the screen.
  director.frame(0)
})

test('a player reads what is shown, and touches it by its text or its place', () => {
  expect(screenTexts()).toEqual(['Axe', 'Rope'])
  tap('Axe')
  // Both rows match this path, and the tap lands on the later one, Rope. The drag that follows
  // starts on Axe but counts as no click.
  tap('BagPanel/row')
  drag('Axe', 0, 300)
  expect(tapped).toEqual(['Axe', 'Rope'])
  type('BagPanel/name', 'Ann')
  expect([text('name'), text('BagPanel')]).toEqual(['Ann', 'Axe Rope Ann'])
})

// The targets differ in kind: the text of an inactive node, its name, and a path that doesn't
// exist. All three give the same message, which lists only the visible texts.
test.each(['hidden', 'secret', 'Shop/row'])('what is not there can not be touched: %s', target => {
  expect(() => tap(target)).toThrow(`There is no "${target}" on the screen. It says: Axe | Rope`)
})

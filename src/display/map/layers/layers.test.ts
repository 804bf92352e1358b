/*
 * Builds items inside a running scene and checks where their tagged children end up after frames,
 * moves, hiding and destruction. The set-up shares one map and one button layer, so two buildings
 * in a test mix their buttons in the same parent. Positions are read after a frame or an explicit
 * refresh, because moving an item does not place its buttons at once.
 */
import { beforeEach, expect, test } from 'vitest'
import { director, Node, Scene, stage } from '@/engine'
import { purgeServices, replaceService } from '@/framework/service'
import { BuildViewFacade, VirtualLayer, VirtualNode, VirtualNodeLayer } from '.'

let map: Node
let buttons: Node

function part(name: string, layer: VirtualLayer, offY = 0) {
  const node = new Node(name)
  Object.assign(node.addComponent(VirtualNodeLayer), { layer, offY })
  return node
}

/** A building at (100, 50) with a body, two buttons above it, and a shadow. */
function building() {
  const node = new Node('building')
  node.setPosition(100, 50)
  const parts = [
    part('body', VirtualLayer.Default),
    part('left', VirtualLayer.BuildUI, 200),
    part('right', VirtualLayer.BuildUI, 200),
    part('shadow', VirtualLayer.TileShadow),
  ]
  for (const child of parts) node.addChild(child)
  const owner = node.addComponent(VirtualNode)
  map.addChild(node)
  return { node, owner, button: parts[1]! }
}

const names = (node: Node) => node.children.map(child => child.name).join(' ')

beforeEach(() => {
  purgeServices()
  const scene = new Scene()
  stage.run(scene)
  map = new Node('map')
  buttons = new Node('buttons')
  map.setScale(2)
  map.setPosition(7, 8)
  scene.addChild(map)
  map.addChild(buttons)
  buttons.setPosition(10, 20)
  // Must be set before a building joins the map, since enabling looks up the layers and tries each
  // child then.
  BuildViewFacade.BuildUINode = buttons
  BuildViewFacade.TileShadowNode = null
})

test('tagged children move to their layer and follow their item', () => {
  const { node, owner, button } = building()
  // Children are taken last to first, hence right before left; the shadow stays because its layer
  // has no node.
  expect([names(node), names(buttons)]).toEqual(['body shadow', 'right left'])
  director.frame(0)
  // The map's scale and offset cancel out: 100 - 10 = 90, and 50 - 20 + 200 = 230.
  expect(button.position).toEqual({ x: 90, y: 230 })
  node.x += 5
  director.frame(0)
  expect(button.x).toBe(95)
  button.getComponent(VirtualNodeLayer)!.offY = 0
  owner.RefreshVirtuaNode()
  expect(button.position).toEqual({ x: 95, y: 30 })
  const late = part('late', VirtualLayer.BuildUI)
  expect([owner.addOneLayer(late), owner.addOneLayer(late), owner.addOneLayer(new Node())]).toEqual([
    true,
    false,
    false,
  ])
})

test('they hide, show and end with their item', () => {
  const { node, button } = building()
  building()
  node.active = false
  expect(names(buttons)).toBe('right left')
  node.active = true
  // Showing the first building again appends its buttons behind the second one's.
  expect([names(buttons), button.parent]).toEqual(['right left right left', buttons])
  node.destroy()
  director.frame(0)
  expect([names(buttons), button.isValid]).toEqual(['right left', false])
})

test('they rest while a battle covers the map', () => {
  const { node, button } = building()
  director.frame(0)
  replaceService('battleView', { active: true })
  node.x += 5
  director.frame(0)
  // Following would have given 95.
  expect(button.x).toBe(90)
})

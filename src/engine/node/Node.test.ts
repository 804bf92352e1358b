/*
 * Checks the node tree without running a frame: the order of siblings, the search for nodes and
 * components, and the limits on opacity and parents.
 */
import { expect, test } from 'vitest'
import { Component, Node, Scene } from '@/engine'

const names = (parent: Node) => parent.children.map(child => child.name).join('')

test('one order for all: by zIndex, then by place, the newest last', () => {
  const parent = new Node()
  const [a, b, c] = [...'abc'].map(name => {
    const child = new Node(name)
    parent.addChild(child)
    return child
  }) as [Node, Node, Node]
  a.zIndex = Node.MAX_Z_INDEX
  c.zIndex = Node.MIN_Z_INDEX
  expect(names(parent)).toBe('cba')
  // With equal zIndex the order of arrival decides again, as changing zIndex leaves it alone.
  a.zIndex = c.zIndex = 0
  expect(names(parent)).toBe('abc')
  c.siblingIndex = 0
  expect([names(parent), a.siblingIndex]).toEqual(['cab', 1])
  // Coming back counts as a new arrival, so c loses its first place and stands after a and b until
  // b is raised.
  c.removeFromParent()
  parent.addChild(c)
  b.zIndex = 20_001
  expect(names(parent)).toBe('acb')
})

class Shape extends Component {}
class Circle extends Shape {}

test('nodes are found by path, components by class, base class or class name in tree order', () => {
  const [root, list, row] = ['root', 'list', 'row'].map(name => new Node(name)) as [Node, Node, Node]
  root.addChild(new Node('empty'))
  root.addChild(list)
  list.addChild(row)
  const [first, second] = [row.addComponent(Circle), root.addComponent(Shape)]
  expect([root.find('list/row'), root.find('row'), root.find('list/none/row')]).toEqual([row, null, null])
  expect(root.getComponentsInChildren(Shape)).toEqual([second, first])
  // A class name also matches along the prototype chain, so a Circle is found as 'Shape'; a plain
  // Shape is no Circle.
  expect([row.getComponent('Shape'), root.getComponent(Circle)]).toEqual([first, null])
  expect([root.getComponentInChildren(Circle), first.name]).toEqual([first, '<Circle>'])
})

test('opacity keeps fractions between 0 and 255; a node can not stand below itself', () => {
  const [above, below] = [new Scene(), new Node()]
  above.addChild(below)
  above.opacity = 127.5
  below.opacity = 300
  expect([above.opacity, below.opacity]).toEqual([127.5, 255])
  // The walk up from the new parent meets the child itself and throws before either node has
  // changed.
  expect(() => below.addChild(above)).toThrow('below itself')
})

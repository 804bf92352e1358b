/*
 * Checks the data containers on their edges: order of keys, invalid indexes, shared arrays,
 * emptied lines and tree relations. Each test builds its own containers, so none depends on
 * another.
 */
import { expect, test } from 'vitest'
import { Dict, List, Node, Queue, Stack } from '.'

test('a dictionary keeps the order in which its keys were first set', () => {
  const dict = new Dict<number>({ '10': 1, '2': 2 })
  dict.setItem('b', 3)
  dict.setItem('1', 4)
  dict.setItem('b', 5)
  // Only the last two keys are compared, because a plain record lists '2' before '10' whatever
  // order it was written in.
  expect([dict.keys.slice(-2), dict.getItem('b'), dict.count]).toEqual([['b', '1'], 5, 4])

  dict.deleteKey('b')
  dict.deleteKey('missing')
  // A deleted key loses its place and comes back at the end.
  dict.setItem('b', 6)
  expect([dict.keys.at(-1), dict.containKey('missing'), dict.containValue(6)]).toEqual(['b', false, true])
})

test('a list answers a bad index with nothing and changes nothing', () => {
  const list = new List(['a', 'b'])
  // Index 2 equals the length: `insert` refuses it too, rather than appending.
  expect([list.at(-1), list.at(2), list.removeAt(2), list.removeAt(-1), list.insert('x', 2)]).toEqual(
    Array(5).fill(undefined),
  )
  list.modify('x', 2)
  expect(list.remove('x')).toBeUndefined()
  expect(list.toArray()).toEqual(['a', 'b'])

  expect(list.insert('x', 1)).toBe('x')
  expect(String(list)).toBe('List [a,x,b]')
  // An empty list takes the item whatever the index.
  expect(new List<string>().insert('x', 5)).toBe('x')
})

test('a list works on the array it was given, or on a clone', () => {
  const items = ['a', 'b', 'c']
  const [shared, cloned] = [new List(items), new List(items, true)]
  // Drops 'a' and 'b' and appends 'd' in `items` itself, so the later push of 'e' shows in the
  // list.
  shared.sync(['c', 'd'])
  items.push('e')
  expect(shared.toArray()).toEqual(['c', 'd', 'e'])
  expect(cloned.length).toBe(3)
})

test('a queue gives the oldest, a stack the newest, and both nothing when empty', () => {
  for (const [line, order] of [
    [new Queue<string>(), 'abc'],
    [new Stack<string>(), 'cba'],
  ] as const) {
    for (const item of 'abc') line.add(item)
    // Taken before the removals, so it still holds three items afterwards.
    const copy = line.clone()
    expect(line.current).toBe(order[0])
    expect([line.remove(), line.remove(), line.remove()].join('')).toBe(order)
    expect([line.remove(), line.current, line.length, copy.length]).toEqual([undefined, undefined, 0, 3])
  }
})

test('a tree finds its nodes, their paths and their common ancestors', () => {
  const [r, a, b, c] = ['r', 'a', 'b', 'c'].map(id => new Node(id)) as [Node, Node, Node, Node]
  // `add` returns the child, which puts b below a.
  r.add(a).add(b)
  r.add(c)
  expect([r.find('r'), r.find('b'), r.find('x')]).toEqual([r, b, undefined])
  expect([b.path, b.level, c.prevNode, c.nextNode]).toEqual(['r/a/b', 2, a, undefined])
  expect([
    b.getParentByOtherNode(c),
    a.getParentByOtherNode(b),
    a.getParentByOtherNode(new Node('r')),
  ]).toEqual([r, a, undefined])

  // A deep clone has nodes of its own and keeps the branch that the original loses next.
  const copy = r.clone(true)
  a.removeFromParent()
  expect([a.rootNode, r.length, copy.find('b')?.path]).toEqual([a, 1, 'r/a/b'])
})

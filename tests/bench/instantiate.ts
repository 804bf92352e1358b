/*
 * Compares building a panel from its prefab with copying as many plain objects. The sample is
 * built once in preparation, outside the measured steps, and its nodes and components make up the
 * list that the bare side copies.
 */
import { Button, EventHandler, Label, Layout, Node, Prefab, Sprite, SpriteFrame } from '@/engine'
import type { Bench } from './parts/Bench'

const ROWS = 40
const PER_ROW = 5

/** 200 nodes with 240 components, as a list with buttons has them. */
const panel = new Prefab(() => {
  const root = new Node('panel')
  root.addComponent(Layout)
  for (let i = 0; i < ROWS; i++) {
    const row = new Node('row')
    row.addComponent(Sprite).spriteFrame = frame
    // Starts at 1 because the row itself is the first of its five nodes: 40 rows of 5 make 200
    // below the root.
    for (let j = 1; j < PER_ROW; j++) {
      const part = new Node('part')
      part.setPosition(j * 100, 0)
      if (j % 2) part.addComponent(Label).text = 'Reward'
      else {
        part.addComponent(Sprite).spriteFrame = frame
        part.addComponent(Button).clickEvents = [new EventHandler(root, 'Panel', 'claim')]
      }
      row.addChild(part)
    }
    root.addChild(row)
  }
  return root
})
/**
 * The builder above reads this constant, so it must not run before the module has loaded.
 */
const frame = new SpriteFrame()

/** A plain object with the same fields. */
const twin = (object: object): object => ({ ...object })

export default {
  name: 'engine.instantiate',
  place: 'node',
  limit: 2,
  ours: 'a panel of 200 nodes with components',
  bare: 'as many plain objects',
  prepare() {
    const sample = panel.instantiate()
    const nodes = [sample, ...sample.children.flatMap(row => [row, ...row.children])]
    const all = nodes.flatMap(node => [node, ...node.components])
    return {
      ours: () => void panel.instantiate(),
      bare: () => void all.map(twin),
    }
  },
} satisfies Bench

import { Label, Node, picture, prefab, Sprite } from '@/engine'

const shield = prefab(() => (
  <Node name="level" scale={0.8}>
    <Sprite spriteFrame={picture('kit/level_shield_large')} />
    <Node name="number" y={4}>
      <Label fontSize={30} />
    </Node>
  </Node>
))

/** A golden shield that tells how far something has been merged. */
export const levelShield = {
  instantiate: () => shield.instantiate(),
  write: (node: Node, level: number): void => {
    node.find('number')!.getComponent(Label)!.text = String(level)
  },
}

/*
 * Builds a hero card and attaches a `HeroItem` to the card's own node, wired to its pictures and
 * labels.
 */
import { Label, Node, ref, Sprite } from '@/engine'
import { Tally } from '@/ui/controls'
import { HeroItem } from '@/ui/items/HeroItem'
import type { AnyRef, Handler, Holding } from '.'
import { HeroCard, Picture } from '.'

interface Bound extends Holding {
  onClick?: Handler
  /** The further parts of the `HeroItem`, which stand among the children. */
  marks?: Partial<Record<'patchCnt' | 'canRecruitNode' | 'canStarRiseNode' | 'tipNode' | 'isMarch', AnyRef>>
}

/** A `HeroCard` that a `HeroItem` draws from a hero's record. */
export function BoundHeroCard({ children, marks = {}, ...card }: Bound): Node {
  // These must be filled before the component is wired, so the card is built first and `current`
  // is read afterwards.
  const [ground, head, frame, kind] = [ref(Sprite), ref(Sprite), ref(Sprite), ref(Sprite)]
  const [name, level, stars, plus] = [ref(Label), ref(Label), ref(Tally), ref(Node)]
  const node: Node = (
    <HeroCard
      {...card}
      isPaper={true}
      groundRef={ground}
      pictureRef={head}
      frameRef={frame}
      titleRef={name}
      levelRef={level}
      starsRef={stars}
    >
      <Picture ref={kind} width={36} height={36} x={44} y={66} />
      <Picture ref={plus} of="kit/add" size={64} y={10} active={false} />
      {children}
    </HeroCard>
  )
  // Long names shrink rather than lose their end.
  Object.assign(name.current!, { minFontSize: 11, outline: 0, shadow: 0 })
  // The component takes the parts themselves, not references. Those in `marks` are already filled,
  // because the caller's children are created before this function runs; a mark that is not among
  // them would have nothing to give.
  Object.assign(node.addComponent(HeroItem), {
    bg: ground.current,
    bg2: frame.current,
    icon: head.current,
    typeIcon: kind.current,
    heroName: name.current,
    level: level.current,
    starNode: stars.current,
    plusBtnNode: plus.current,
    ...Object.fromEntries(Object.entries(marks).map(([part, one]) => [part, one.current])),
  })
  // The node carries the `HeroItem`, so a reference to that component can be put on the card.
  return node
}

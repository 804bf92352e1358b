import { Animation, Component, Node as N, type Node, ref } from '@/engine'
import { StackedWindow } from '@/ui/frame/StackedWindow'
import { pulse, turn } from '../motion/clips'
import { type AnyRef, Box, FILL, type Holding } from './Box'
import { TitleBanner } from './banner'
import { Veil } from './frames'
import { Picture } from './pictures'

interface Celebrated extends Holding {
  /** Refers to the banner: `ref(EffectTitlePrefab)`. */
  title: AnyRef
}

/**
 * The root of a panel that celebrates one thing, in a light of its own below a banner. Components among the children
 * join the root.
 */
export function Feast({ name, title, children }: Celebrated): Node {
  const all = [children].flat(9)
  const isComponent = (child: unknown) => child instanceof Component
  const [veil, shown] = [ref(N), ref(N)]
  return (
    <Box name={name} {...FILL}>
      {all.filter(isComponent)}
      <StackedWindow isFeast={true} veil={veil} parts={[shown]} />
      <Veil ref={veil} />
      <Box ref={shown} {...FILL}>
        <Picture of="kit/rays" scale={2.2} y={110}>
          <Animation defaultClip={turn('rays', 24)} playOnLoad={true} />
        </Picture>
        <Picture of="kit/glow" scale={3} y={110}>
          <Animation defaultClip={pulse('glow')} playOnLoad={true} />
        </Picture>
        <Box ref={title} name="titleNode" y={340}>
          <TitleBanner width={470} />
        </Box>
        {all.filter(child => !isComponent(child))}
      </Box>
    </Box>
  )
}

/*
 * Builds a title strip that shares its label ref between `EffectTitlePrefab` and the ribbon, with
 * the children placed before the confetti and the ribbon.
 */
import { type Animation, Label, type Node, ParticleSystem, type Ref, ref } from '@/engine'
import { EffectTitlePrefab } from '@/ui/effects'
import { confetti } from '../motion/particles'
import { Box } from './Box'
import { Ribbon } from './marks'

interface Feast {
  /**
   * The ribbon is laid out at width / 1.3 and scaled by 1.3, so 520 gives 400, shown 520 wide.
   */
  width: number
  anim?: Ref<Animation>
  children?: unknown
}

/** A ribbon over what is celebrated, under a shower of paper snippets. */
export function TitleBanner({ width, anim, children }: Feast): Node {
  const title = ref(Label)
  return (
    <Box name="EffectTitlePrefab" width={width} height={80}>
      <EffectTitlePrefab shortLabel={title} anim={anim ?? null} />
      {children}
      <Box y={40}>
        <ParticleSystem settings={confetti} />
      </Box>
      <Ribbon name="ribbon" brass={true} width={width / 1.3} scale={1.3} textRef={title} />
    </Box>
  )
}

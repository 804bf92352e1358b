import { Node, ref } from '@/engine'
import { HeroShow } from '@/features/gifts/hero/HeroShow'
import { Box, type Holding } from '..'

/** The advertised hero, on the right of an `OfferStage`. `ref(HeroShow)` refers to it. */
export function HeroOnStage(place: Holding): Node {
  const [bust, burst, sparks] = [ref(Node), ref(Node), ref(Node)]
  return (
    <Box name="heroShow" x={140} y={4} {...place}>
      <HeroShow heroAniNode={bust} bombNode={burst} FireNode={sparks} />
      <Box name="bombNode" ref={burst} />
      <Box name="heroAniNode" ref={bust} scale={0.54} />
      <Box name="FireNode" ref={sparks} />
    </Box>
  )
}

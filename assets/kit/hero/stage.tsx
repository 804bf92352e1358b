/*
 * Builds the upper half of a hero's page: backdrop, bust, badges, power, name and stars.
 * `HeroStage` gets a reference to every part that depends on the hero, and also to the animation
 * and the particles for a rise in level. Neither effect is started here; the particles have
 * `playOnLoad` off.
 */
import { sparks } from '#/assets/motion/particles'
import { Animation, AnimationClip, backOut, Label, type Node, ParticleSystem, ref, Sprite } from '@/engine'
import { HeroStage } from '@/features/heroes/detail/HeroStage'
import { Bust } from '@/features/heroes/widgets/Bust'
import { Tally } from '@/ui/controls'
import { Box, FILL, type Holding, Picture, Quiet, Stars, Title } from '..'
import { BustWindow, Held } from './parts'

/**
 * The text appears by 0.1, grows a little past full size and settles at 0.3, then fades from 0.9
 * to 1.2 while it climbs from -40 to 40. It ends at opacity 0, as its box begins, so nothing stays
 * on the stage.
 */
const levelUp = new AnimationClip('levelup', {
  '': {
    opacity: { 0: 0, 0.1: 255, 0.9: 255, 1.2: 0 },
    scale: { 0: 0.4, 0.3: [1, backOut] },
    y: { 0: -40, 1.2: 40 },
  },
})

/** The upper half of a hero's page. `ref(HeroStage)` refers to it. */
export function Stage({ children, ...place }: Holding): Node {
  const [ground, kind, badge] = [ref(Sprite), ref(Sprite), ref(Sprite)]
  const [name, tag, power] = [ref(Label), ref(Label), ref(Label)]
  // `effect` refers to the `Animation` inside the effect's box, while `particles` sits on the box
  // around its `ParticleSystem`.
  const [bust, stars, effect, particles] = [ref(Bust), ref(Tally), ref(Animation), ref(ParticleSystem)]
  return (
    <Box name="stage" {...place}>
      <HeroStage
        bust={bust}
        backdrop={ground}
        typeIcon={kind}
        qualityBadge={badge}
        heroName={name}
        tag={tag}
        power={power}
        stars={stars}
        levelUpEffect={effect}
        sparks={particles}
      />
      <Picture ref={ground} {...FILL} />
      <BustWindow ref={bust} {...FILL} bottom={4} size={0.86} lift={222} />
      <Picture ref={kind} width={64} height={64} left={12} top={12} />
      <Picture ref={badge} width={128} height={35} right={4} top={14} />
      <Held name="power" ref={power} icon="power" anchorX={0} left={12} top={84} />
      <Picture of="kit/row" width={380} height={80} bottom={-14}>
        <Title name="heroName" ref={name} size={30} width={340} y={14} outline={0.2} />
        <Quiet ref={tag} size={19} width={340} y={-19} />
      </Picture>
      <Stars ref={stars} width={38} bottom={84} />
      <Box ref={particles} scale={2}>
        <ParticleSystem settings={sparks} playOnLoad={false} />
      </Box>
      <Box name="levelUpEffect" opacity={0}>
        <Animation ref={effect} clips={[levelUp]} />
        <Title text="hero_levelled" size={56} width={520} color="news" />
      </Box>
      {children}
    </Box>
  )
}

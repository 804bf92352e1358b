/*
 * Stacks turning rays, a strip, a sun and a round portrait, each with its own track. The portrait
 * and the title start empty: their refs also go to `HeroItemBattle`, which can reach both through
 * them.
 */
import { COLORS, Picture, Title } from '#/assets/kit'
import { effectOf } from '#/assets/kit/battle/effects'
import { backOut, Label, Mask, MaskType, Node, powerOut, prefab, ref, Sprite } from '@/engine'
import { HeroItemBattle } from '@/features/battle/display/HeroItemBattle'

const HERO_X = -205
/**
 * Grows from nothing to full size within 0.28 of `at`. The sun takes 0 to 0.28 and the portrait,
 * with 0.08, follows from 0.08 to 0.36.
 */
const grown = (at: number) => ({ [at]: 0, [at + 0.28]: [1, backOut] }) as const

/** A hero's skill: his portrait before a sun, and a strip with the skill's name that flies in from the right. */
export default prefab(() => {
  const [icon, name] = [ref(Sprite), ref(Label)]
  // Made ahead of the layers; its track brings it in fast to x 70, then lets it drift on to 52.
  const strip = (
    <Picture of="battle/skill_strip" angle={4}>
      <Title ref={name} x={50} y={2} size={44} width={370} color={COLORS.news} />
    </Picture>
  )
  return effectOf(
    [
      {
        node: <Picture of="effect/rays" x={HERO_X} />,
        track: { scale: { 0: 0, 0.3: 1.7 }, angle: { 0: 0, 2: -50 } },
      },
      { node: strip, track: { x: { 0: 900, 0.28: [70, powerOut(3)], 2: 52 } } },
      {
        node: <Picture of="battle/skill_sun" x={HERO_X} />,
        track: { scale: grown(0), angle: { 0: 0, 2: 24 } },
      },
      {
        node: (
          <Node width={184} height={184} x={HERO_X}>
            <Mask type={MaskType.Ellipse} />
            <Picture ref={icon} width={176} height={176} y={-4} />
          </Node>
        ),
        track: { scale: grown(0.08) },
      },
    ],
    { stays: 'hold' },
    <HeroItemBattle icon={icon} skillLabel={name} />,
  )
})

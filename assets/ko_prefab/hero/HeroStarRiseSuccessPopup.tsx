/*
 * Celebrates a hero's new star by setting the hero before and after side by side on one paper. The
 * rows with icons and names are drawn once across the middle, and each side lays its own numbers
 * over them. Each side carries a StarRiseSide with its own card, step bar, star label and values,
 * and the popup component works through those two.
 */
import { Box, type Holding, Paper, Picture, type PictureName, Quiet, TextButton, Value } from '#/assets/kit'
import { Feast } from '#/assets/kit/feast'
import { STATS, Steps } from '#/assets/kit/hero/parts'
import { BoundHeroCard } from '#/assets/kit/heroItem'
import { Label, type Node, on, prefab, ref } from '@/engine'
import { HeroStarRiseSuccessPopup, StarRiseSide } from '@/features/heroes/shards/HeroStarRiseSuccessPopup'
import { StepBar } from '@/features/heroes/widgets/StepBar'
import { EffectTitlePrefab } from '@/ui/effects'
import { HeroItem } from '@/ui/items/HeroItem'

/**
 * Power comes first, then the stats. Names and values are both built from this list, so its order
 * decides which number stands beside which name.
 */
const ROWS = [{ icon: 'power' as PictureName, text: 'hero_UI071' }, ...STATS]
/**
 * Rows step down by 56 from -66, giving -66, -122, -178. A plate is 50 high, so 6 stays free
 * between two.
 */
const rowAt = (i: number) => -66 - 56 * i

export default prefab(() => {
  const [title, before, after] = [ref(EffectTitlePrefab), ref(StarRiseSide), ref(StarRiseSide)]
  return (
    <Feast name="HeroStarRiseSuccessPopup" title={title}>
      <HeroStarRiseSuccessPopup title={title} before={before} after={after} />
      <Paper width={560} height={570}>
        {ROWS.map(({ icon, text }, i) => (
          <Picture of="kit/paper_inset" width={520} height={50} y={rowAt(i)}>
            <Picture of={icon} size={40} x={-62} />
            <Quiet text={text} width={120} x={-36} align="left" />
          </Picture>
        ))}
        <Side name="before" ref={before} x={-160} color="plain" />
        <Picture of="next" size={72} y={160} />
        <Side name="after" ref={after} x={160} color="good" />
      </Paper>
      <TextButton text="102252" size="l" y={-346} onClick={on(HeroStarRiseSuccessPopup, 'close')} />
    </Feast>
  )
})

/**
 * One half of the comparison. Only the colour is used here; name, ref and position pass on to the
 * outer box, so the caller's ref lands on the node that carries StarRiseSide.
 */
function Side({ color, ...place }: Holding & { color: 'plain' | 'good' }): Node {
  const [card, bar, stars] = [ref(HeroItem), ref(StepBar), ref(Label)]
  // One label per row, in the order of the rows. StarRiseSide gets them as a plain array, so
  // whatever fills them must keep that order.
  const values = ROWS.map(() => ref(Label))
  return (
    <Box {...place}>
      <StarRiseSide card={card} bar={bar} starLb={stars} values={values} />
      <Box ref={card} y={162}>
        <BoundHeroCard width={146} />
      </Box>
      <Value ref={stars} size={23} width={210} y={38} />
      <Steps ref={bar} width={190} y={0} />
      {values.map((value, i) => (
        <Value ref={value} size={28} color={color} width={120} y={rowAt(i)} />
      ))}
    </Box>
  )
}

/*
 * Builds a reward cell of 90 by 90 whose picture and number are filled in by RewardCellComponent.
 */
import { Box, Picture, Title } from '#/assets/kit'
import { Label, prefab, ref, Sprite } from '@/engine'
import { RewardCellComponent } from '@/ui/rewards/RewardCellComponent'

/** A picture over its number, for rows on dark ground. */
export default prefab(() => {
  // The picture is 60 high and raised by 14, so it ends at -16 and leaves room for the number at
  // -30.
  const icon = ref(Sprite)
  const number = ref(Label)
  return (
    <Box name="resitem" width={90} height={90}>
      <RewardCellComponent iconSprite={icon} numberLabel={number} />
      <Picture ref={icon} name="icon" width={60} height={60} y={14} trim={false} />
      <Title ref={number} name="num" size={22} width={90} y={-30} />
    </Box>
  )
})

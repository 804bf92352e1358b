/*
 * Builds a hero fragment icon from a 99 wide quality picture and a 56 wide head, both filled in by
 * HeroPatchIconComponent through the refs.
 */
import { Box, Picture } from '#/assets/kit'
import { prefab, ref, Sprite } from '@/engine'
import { HeroPatchIconComponent } from '@/ui/items/HeroPatchIconComponent'

export default prefab(() => {
  const [head, piece] = [ref(Sprite), ref(Sprite)]
  return (
    <Box name="heroPatchIcon" width={99} height={99}>
      <HeroPatchIconComponent heroPatchIcon={head} qualityIcon={piece} />
      <Picture ref={piece} width={99} height={99} />
      <Picture ref={head} width={56} height={56} y={-3} />
    </Box>
  )
})

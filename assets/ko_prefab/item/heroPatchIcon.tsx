import { Picture } from '#/assets/kit'
import { prefab, ref, Sprite } from '@/engine'
import { HeroPatchIconComponent } from '@/ui/items/HeroPatchIconComponent'

export default prefab(() => {
  const [head, piece] = [ref(Sprite), ref(Sprite)]
  return (
    <Picture name="heroPatchIcon" of="kit/cell_empty">
      <HeroPatchIconComponent heroPatchIcon={head} qualityIcon={piece} />
      <Picture ref={head} width={82} height={82} y={3} />
      <Picture ref={piece} width={99} height={99} />
    </Picture>
  )
})

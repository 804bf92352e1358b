/*
 * Builds the VIP badge: a violet tag with a crown and the level beside it. The component writes
 * the level, and a tap on the tag calls its vipClick.
 */
import { FingerRoom, Picture, Title } from '#/assets/kit'
import { Button, Label, on, prefab, ref } from '@/engine'
import { VipBadge } from '@/features/vip/VipBadge'

export default prefab(() => {
  const level = ref(Label)
  return (
    <Picture of="kit/tag_violet" width={86}>
      <VipBadge vipLabel={level} />
      <Button clickEvents={[on(VipBadge, 'vipClick')]} />
      <FingerRoom width={86} height={44} />
      <Picture of="crown" size={38} x={-22} y={3} />
      <Title ref={level} size={21} width={34} x={12} />
    </Picture>
  )
})

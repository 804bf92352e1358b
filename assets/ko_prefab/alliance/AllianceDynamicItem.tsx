/*
 * Builds one line of alliance news, with a head, the event text and the time, which can be tapped
 * as a whole.
 */
import { Body, Box, FILL, Inset, Quiet } from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { AllianceDynamicItem } from '@/features/alliance/news/AllianceDynamicItem'
import { Avatar } from '@/ui/widgets/Avatar'

export default prefab(() => {
  // The keys double as the component's prop names. imgSelect fills the line and comes before the
  // head and texts so that it lies behind them. The event text runs from 88 to 398 and the time
  // starts at 400, so neither can be widened alone.
  const parts = { imgSelect: ref(Node), headIcon: ref(Avatar), labEvent: ref(Label), labTime: ref(Label) }
  return (
    <Box name="AllianceDynamicItem" width={520} height={84}>
      <AllianceDynamicItem {...parts} />
      <Button clickEvents={[on(AllianceDynamicItem, 'onItemClick')]} pressedScale={0.98} />
      <Inset ref={parts.imgSelect} {...FILL} />
      <PlayerHead ref={parts.headIcon} width={66} left={10} />
      <Body ref={parts.labEvent} size={21} smallest={15} width={310} height={70} left={88} align="left" />
      <Quiet ref={parts.labTime} size={18} width={108} right={12} align="right" />
    </Box>
  )
})

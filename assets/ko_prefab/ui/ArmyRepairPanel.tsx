/*
 * Builds a page that offers a repair for watching a video. A row of pictures leads from the wreck
 * to the whole tank, and the button calls ArmyRepairPanel.onClickWatchAd.
 */
import { Body, Box, FILL, Line, Picture, TextButton } from '#/assets/kit'
import { on, prefab, ref } from '@/engine'
import { ArmyRepairPanel } from '@/features/share/videos/ArmyRepairPanel'
import { KeyButton } from '@/ui/controls'

export default prefab(() => {
  // The ref asks for the KeyButton and not the node, so the panel can work with the button itself.
  // The places are fixed numbers: the row ends at 426 and the text starts at 430, so a taller row
  // needs the text moved down.
  const video = ref(KeyButton)
  return (
    <Box name="ArmyRepairPanel" {...FILL}>
      <ArmyRepairPanel btnVideo={video} />
      <Picture name="fixTank" of="UI/ko_texture/FixTank" size={520} top={30} />
      <Line gap={20} top={306} height={120}>
        <Picture of="image/building/obstacle_tank" size={130} />
        <Picture of="next" size={52} />
        <Picture of="tank" size={116} />
      </Line>
      <Body text="1024631" size={26} width={480} height={110} top={430} />
      <TextButton
        ref={video}
        name="btnVideo"
        text="102164"
        icon="video"
        size="l"
        width={340}
        bottom={28}
        onClick={on(ArmyRepairPanel, 'onClickWatchAd')}
      />
    </Box>
  )
})

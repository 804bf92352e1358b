import { Body, Box, FILL, Inset, Picture, TextButton } from '#/assets/kit'
import { on, prefab, ref } from '@/engine'
import { ArmyRepairPanel } from '@/features/share/videos/ArmyRepairPanel'
import { KeyButton } from '@/ui/controls'

export default prefab(() => {
  const video = ref(KeyButton)
  return (
    <Box name="ArmyRepairPanel" {...FILL}>
      <ArmyRepairPanel btnVideo={video} />
      <Inset width={500} height={380} top={26}>
        <Picture of="kit/glow" scale={2} />
        <Picture name="fixTank" of="UI/ko_texture/FixTank" />
        <Picture of="wrench" size={90} x={180} y={120} />
      </Inset>
      <Body text="1024631" size={26} width={480} height={110} top={424} />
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

import { Box, CloseButton, FILL, Ground, Picture, Title, Veil } from '#/assets/kit'
import { pulse, turn } from '#/assets/motion/clips'
import { Animation, Label, prefab, ref } from '@/engine'
import { VideoSheet } from '@/features/share/standIn/VideoSheet'

export default prefab(() => {
  // The countdown has no text of its own here, so it depends on the component to write one. The
  // order of the children matters too: veil and ground come before the pictures.
  const countdown = ref(Label)
  return (
    <Box name="VideoSheet" {...FILL}>
      <VideoSheet countdown={countdown} />
      <Veil />
      <Ground />
      <Picture of="kit/rays" scale={2.4} y={80}>
        <Animation defaultClip={turn('rays', 12)} playOnLoad={true} />
      </Picture>
      <Picture of="cake" size={260} y={80}>
        <Animation defaultClip={pulse('cake')} playOnLoad={true} />
      </Picture>
      <Title text="video_sheet_slogan" size={40} width={580} y={-150} />
      <Title text="video_sheet_note" size={22} width={580} bottom={50} />
      <Title name="countdown" ref={countdown} size={28} width={420} top={44} />
      <CloseButton top={28} right={20} />
    </Box>
  )
})

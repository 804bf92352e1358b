import { Box, FILL, Inset, Line, Paper, Picture, Quiet, TextButton, Value, Veil } from '#/assets/kit'
import { BlockInput, Label, on, prefab, ref } from '@/engine'
import { ShareSheet } from '@/features/share/standIn/ShareSheet'

// Plainer than the game's own panels, since it stands for the phone's.
export default prefab(() => {
  const [title, link] = [ref(Label), ref(Label)]
  return (
    <Box name="ShareSheet" {...FILL}>
      <ShareSheet titleLabel={title} linkLabel={link} />
      <Veil />
      <Paper width={600} height={440} bottom={20}>
        <BlockInput />
        <Quiet text="share_sheet_title" size={22} top={22} />
        <Picture of="kit/divider" width={540} top={62} />
        <Picture of="share" size={84} top={80} />
        <Value name="message" ref={title} size={30} width={540} top={176} />
        <Inset width={540} height={60} top={236}>
          <Quiet name="link" ref={link} size={20} width={510} />
        </Inset>
        <Line bottom={28} height={78} gap={20}>
          <TextButton
            name="cancel"
            text="store_cancel"
            color="blue"
            size="l"
            onClick={on(ShareSheet, 'close')}
          />
          <TextButton
            name="copy"
            text="share_sheet_copy"
            size="l"
            width={280}
            onClick={on(ShareSheet, 'copy')}
          />
        </Line>
      </Paper>
    </Box>
  )
})

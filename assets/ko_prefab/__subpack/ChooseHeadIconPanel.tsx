/*
 * Lays out the dialog for choosing a profile picture: a row of heads and a confirming button. The
 * row starts empty; a single cell with its own ChooseHeadIconItem, head and check mark stands
 * outside it.
 */
import { Box, Dialog, Line, Picture, Selected, TextButton } from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Node, on, prefab, ref } from '@/engine'
import { ChooseHeadIconItem, ChooseHeadIconPanel } from '@/features/profile/edits/ChooseHeadIconPanel'
import { KeyButton } from '@/ui/controls'
import { Avatar } from '@/ui/widgets/Avatar'

export default prefab(() => {
  // The panel gets the row as toggleContainer and the cell as toggleNode. The cell starts switched
  // off, so it doesn't show as a stray head below the button.
  const [cells, cell, head, mark] = [ref(Node), ref(Node), ref(Avatar), ref(Node)]
  return (
    <Dialog name="ChooseHeadIconPanel" title="profile_avatar" icon="camera" width={600} fit={true}>
      <ChooseHeadIconPanel toggleContainer={cells} toggleNode={cell} />
      <Line name="heads" ref={cells} gap={10} height={130} />
      <TextButton
        name="sure"
        text="102252"
        size="l"
        onClick={on(ChooseHeadIconPanel, 'choseHeadIconClick')}
      />
      <Box ref={cell} width={100} height={100} active={false}>
        <ChooseHeadIconItem headIconPic={head} selectChickNode={mark} />
        <KeyButton />
        <PlayerHead ref={head} width={100} />
        <Selected ref={mark}>
          <Picture of="check" size={38} x={36} y={-36} />
        </Selected>
      </Box>
    </Dialog>
  )
})

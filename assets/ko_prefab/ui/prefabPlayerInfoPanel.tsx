/*
 * Builds a dialog about another player: a card with head, level, name, alliance and area, and
 * below it a grid of actions. PlayerInfoPanel gets the labels and the button nodes, and handles
 * the clicks, except for reporting, which has its own component. Several buttons start hidden, so
 * the grid first shows visit, chat, add friend and block.
 */
import { Body, Box, Dialog, Grid, Inset, Name, Picture, PlayerLevel, TextButton } from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { PlayerInfoPanel } from '@/features/otherPlayers/card/PlayerInfoPanel'
import { ReportButton } from '@/features/otherPlayers/card/ReportButton'
import { Avatar } from '@/ui/widgets/Avatar'

/**
 * Width of one action. Card and grid are both 2 * 250 + 14 = 514 wide, so two buttons and a gap
 * fill a row exactly.
 */
const KEY = 250
/**
 * Used for the grid and for the shared width, which keeps the buttons flush with the card's edges.
 */
const GAP = 14

export default prefab(() => {
  // The level plate is centred under the head: 37 + 88 / 2 and 18 + 126 / 2 both give 81.
  const [name, level, alliance, area] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // The add and remove buttons are opposites: add starts active and remove hidden. The component
  // gets both nodes, to swap them.
  const [visit, chat, add, remove] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // The block and unblock buttons pair up in the same way, with unblock hidden at first. The
  // alliance button also starts hidden.
  const [view, block, unblock] = [ref(Node), ref(Node), ref(Node)]
  // The report ref is on the hidden box around the button, and reportKey is the button inside it.
  // PlayerInfoPanel gets the box's ReportButton, which in turn gets the key and handles the click
  // in onReportClick. As the box is the grid's child, it carries the button's width itself.
  const [head, report, reportKey] = [ref(Avatar), ref(ReportButton), ref(Button)]
  // Shared by the alliance and area lines. They start at 206, just right of the icons, which end
  // at 198 and 202, and stop at 506, inside the card's 514. The const assertion keeps align a
  // literal.
  const line = { size: 22, smallest: 15, width: 300, height: 32, left: 206, align: 'left' } as const
  return (
    <Dialog name="PlayerInfoPanel" title="102413" width={590} fit={true}>
      <PlayerInfoPanel
        head={head}
        nameLabel={name}
        levelLabel={level}
        allianceLabel={alliance}
        areaLabel={area}
        visitBtn={visit}
        chatBtn={chat}
        addFriendBtn={add}
        delFriendBtn={remove}
        allianceBtn={view}
        blockBtn={block}
        cancelBlockBtn={unblock}
        report={report}
      />
      <Inset name="card" width={2 * KEY + GAP} height={176}>
        <PlayerHead ref={head} width={126} left={18} top={16} />
        <PlayerLevel ref={level} width={88} left={37} top={128} />
        <Name ref={name} name="name" size={32} width={340} left={164} top={18} align="left" />
        <Picture of="shield" size={34} left={164} top={74} />
        <Body ref={alliance} name="alliance" {...line} top={75} />
        <Picture of="pin" size={34} left={168} top={118} />
        <Body ref={area} name="area" {...line} top={119} />
      </Inset>
      <Grid name="actions" width={2 * KEY + GAP} gap={GAP}>
        <TextButton
          name="visit"
          ref={visit}
          text="102418"
          icon="home"
          color="blue"
          width={KEY}
          onClick={on(PlayerInfoPanel, 'visitBtnClick')}
        />
        <TextButton
          name="chat"
          ref={chat}
          text="107271"
          icon="chat"
          color="blue"
          width={KEY}
          onClick={on(PlayerInfoPanel, 'chatBtnClick')}
        />
        <TextButton
          name="addFriend"
          ref={add}
          text="102417"
          width={KEY}
          onClick={on(PlayerInfoPanel, 'addFriendBtnClick')}
        />
        <TextButton
          name="delFriend"
          ref={remove}
          text="102416"
          color="red"
          width={KEY}
          active={false}
          onClick={on(PlayerInfoPanel, 'delFriendBtnClick')}
        />
        <TextButton
          name="block"
          ref={block}
          text="102422"
          color="red"
          width={KEY}
          onClick={on(PlayerInfoPanel, 'BlockBtnClick')}
        />
        <TextButton
          name="unblock"
          ref={unblock}
          text="102421"
          color="blue"
          width={KEY}
          active={false}
          onClick={on(PlayerInfoPanel, 'cancelBlockBtnClick')}
        />
        <TextButton
          name="viewAlliance"
          ref={view}
          text="102420"
          icon="shield"
          color="blue"
          width={KEY}
          active={false}
          onClick={on(PlayerInfoPanel, 'onAllianceBtnClick')}
        />
        <Box name="reporting" ref={report} width={KEY} height={62} active={false}>
          <ReportButton btnReport={reportKey} />
          <TextButton
            name="report"
            ref={reportKey}
            text="banned_toast_002"
            color="red"
            width={KEY}
            onClick={on(ReportButton, 'onReportClick')}
          />
        </Box>
      </Grid>
    </Dialog>
  )
})

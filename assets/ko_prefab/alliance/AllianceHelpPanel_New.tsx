/*
 * Lays out the alliance help dialog: today's honour on top, a list of help requests in the middle,
 * and the player's own help coins and buttons below. The default export owns the refs of the panel
 * and spreads them into AllianceHelpPanel, whose methods take the taps of the lower part. Request
 * builds the row for the list with its own refs and its own component, AllianceHelpItem, so a tap
 * in a row goes to the item and not to the panel.
 */
import {
  Box,
  ClaimButton,
  Dialog,
  IconButton,
  Inset,
  Line,
  LongList,
  Name,
  Picture,
  PlayerLevel,
  Quiet,
  Snug,
  TextButton,
} from '#/assets/kit'
import { HonourToday } from '#/assets/kit/alliance/honour'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Button, Label, Node, on, PriceTag, ProgressBar, prefab, ref } from '@/engine'
import { AllianceHelpItem } from '@/features/allianceHelp/AllianceHelpItem'
import { AllianceHelpPanel } from '@/features/allianceHelp/AllianceHelpPanel'
import { EntryList } from '@/ui/lists'
import { Avatar } from '@/ui/widgets/Avatar'

export default prefab(() => {
  // The keys are the prop names of AllianceHelpPanel, since the whole object is spread into it, so
  // renaming a key here breaks the link to the component. BtnHelp and LabBtnHelp are both filled
  // by the one "ask" button, which takes an array of refs: one for its Button and one for its
  // Label, which has no fixed text here.
  const ui = {
    list: ref(EntryList),
    BtnHelp: ref(Button),
    LabBtnHelp: ref(Label),
    BtnWaitHelp: ref(Node),
    BtnReceive: ref(Node),
    LabHelpCount: ref(Label),
    LabHelpCoin: ref(Label),
    BtnHonorTips: ref(Node),
    LabHonor: ref(Label),
    HonorProgressBar: ref(ProgressBar),
    LabHonorProgress: ref(Label),
  }
  // The ask button, the waiting box and the claim button all use this place and width, so they
  // cover one another and just one should be active at a time. The waiting box holds nothing but a
  // Button: it draws no face and only catches taps. The count below follows the same x, at 150 - 2
  // = 148, so moving the key moves all four.
  const key = { width: 210, x: 150, y: -22 }
  return (
    <Dialog name="AllianceHelpPanel" title="102612" icon="heart" width={604} height={940}>
      <AllianceHelpPanel {...ui} />
      <HonourToday
        top={18}
        amountRef={ui.LabHonor}
        barRef={ui.HonorProgressBar}
        progressRef={ui.LabHonorProgress}
        infoRef={ui.BtnHonorTips}
        onInfo={on(AllianceHelpPanel, 'onHonorTips')}
      />
      <LongList ref={ui.list} width={548} top={94} bottom={216} empty="102576" emptyIcon="friends">
        <Request />
      </LongList>
      <Inset bottom={16} width={536} height={190}>
        <Name text="102570" width={430} left={22} y={58} align="left" />
        <IconButton
          name="rules"
          icon="help"
          color="cream"
          right={12}
          y={54}
          onClick={on(AllianceHelpPanel, 'onShowMoreMessage')}
        />
        <Picture of="coins" size={96} x={-200} y={-26} />
        <Quiet text="102572" width={170} x={-138} y={-4} align="left" />
        <Snug name="coins" ref={ui.LabHelpCoin} size={36} width={170} x={-138} y={-40} align="left" />
        <TextButton
          name="ask"
          ref={[ui.BtnHelp, ui.LabBtnHelp]}
          {...key}
          color="blue"
          onClick={on(AllianceHelpPanel, 'onHelpClick')}
        />
        <Box name="waiting" ref={ui.BtnWaitHelp} {...key} height={72}>
          <Button clickEvents={[on(AllianceHelpPanel, 'onWaitTipsClick')]} />
        </Box>
        <ClaimButton
          name="claim"
          ref={ui.BtnReceive}
          text="102240"
          {...key}
          onClick={on(AllianceHelpPanel, 'onReceiveClick')}
        />
        <Quiet name="asked" ref={ui.LabHelpCount} size={18} width={224} x={key.x - 2} y={-71} />
      </Inset>
    </Dialog>
  )
})

/**
 * Serves as the child of LongList, which makes it the pattern for a request's row. The row is 530
 * wide, a little less than the list's 548.
 */
function Request(): Node {
  // Coins is the amount beside the coin picture, passed on as LabCoin, and honour is the amount
  // under the help button, passed on as LabReward. Swapping them would put each number beside the
  // wrong picture.
  const [head, name, level, coins, honour] = [ref(Avatar), ref(Label), ref(Label), ref(Label), ref(Label)]
  // The two gender pictures lie on exactly the same spot, so one of them has to be hidden for the
  // other to read properly. The help ref has two users: the item component, as BtnHelp, and the
  // PriceTag inside the coins label, which is thereby tied to this button.
  const [man, woman, help] = [ref(Node), ref(Node), ref(Node)]
  return (
    <Picture name="request" of="kit/row" width={530} height={120}>
      <AllianceHelpItem
        PlayerIcon={head}
        LabName={name}
        LabLevel={level}
        NodeMan={man}
        NodeWomen={woman}
        LabCoin={coins}
        BtnHelp={help}
        LabReward={honour}
      />
      <PlayerHead ref={head} width={88} left={16} y={7} onClick={on(AllianceHelpItem, 'onPlayerInfoShow')} />
      <PlayerLevel ref={level} width={72} x={-205} y={-36} />
      <Picture ref={man} of="kit/gender_male" size={26} x={-133} y={25} />
      <Picture ref={woman} of="kit/gender_female" size={26} x={-133} y={25} />
      <Name ref={name} width={200} x={-114} y={25} align="left" />
      <Line x={-146} y={-17} anchorX={0} height={36} gap={6}>
        <Snug text="102573" color="quiet" size={20} width={80} />
        <Picture of="coin" size={34} />
        <Snug ref={coins} size={25} width={110}>
          <PriceTag of={help} />
        </Snug>
      </Line>
      <TextButton
        name="help"
        ref={help}
        text="102575"
        width={156}
        right={14}
        y={18}
        onClick={on(AllianceHelpItem, 'onHelpClick')}
      >
        <Line name="reward" y={-52} height={30} gap={4}>
          <Snug ref={honour} color="good" size={22} width={90} />
          <Picture of="honour" size={28} />
        </Line>
      </TextButton>
    </Picture>
  )
}

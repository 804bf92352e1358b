/*
 * Lists rallies, with buttons below for the battle records and for refreshing. The panel component
 * drives the list, and RallyRow supplies its row pattern with AllianceAssemlbyItem on it. That
 * item takes refs to the row's labels, faces, marks and buttons, plus a separate prefab for a
 * member's head. Taps on the lower buttons go to the panel, those inside a row to the item.
 */
import { Box, Chip, CornerTag, Dialog, Line, LongList, Picture, Snug, TextButton } from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Face } from '#/assets/kit/rallies/face'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { AllianceAssemlbyItem } from '@/features/rallies/list/AllianceAssemlbyItem'
import { AllianceAssemlbyPanel } from '@/features/rallies/list/AllianceAssemlbyPanel'
import { RallyFace } from '@/features/rallies/RallyFace'
import { EntryList } from '@/ui/lists'
import { Avatar } from '@/ui/widgets/Avatar'

/**
 * Handed to the row item as a prefab, not as a built node, together with the empty line of heads,
 * so that copies can be made to suit the rally. The leader chip is part of the prefab, so a copy
 * for another member carries it too.
 */
const member = prefab(() => (
  <Box name="member" width={60} height={60}>
    <PlayerHead width={60} />
    <Chip name="leader" text="assembly_leader" width={88} y={-30} scale={0.75} />
  </Box>
))

const NAMES = { color: 'plain', size: 22 } as const

export default prefab(() => {
  const list = ref(EntryList)
  // The list stops 96 above the bottom to stay clear of the button line, which covers 18 to 80.
  return (
    <Dialog name="AllianceAssemlbyPanel" title="102612" icon="flag" width={600} height={920}>
      <AllianceAssemlbyPanel list={list} />
      <LongList ref={list} width={544} top={14} bottom={96} empty="warhammer_guide_014" emptyIcon="flag">
        <RallyRow />
      </LongList>
      <Line bottom={18} height={62} gap={20}>
        <TextButton
          name="records"
          text="assembly_recording"
          icon="scroll"
          color="blue"
          width={270}
          onClick={on(AllianceAssemlbyPanel, 'ShowBattleReport')}
        />
        <TextButton
          name="refresh"
          text="daily_task004"
          icon="refresh"
          color="blue"
          width={230}
          onClick={on(AllianceAssemlbyPanel, 'UpdateView')}
        />
      </Line>
    </Dialog>
  )
})

/**
 * The attack and defend tags lie on the same spot, and so do the details and assist buttons at
 * (168, -88), so one of each pair should be active at a time or they cover each other. The bare
 * Button makes the row itself call Click, the same method as the details button.
 */
function RallyRow(): Node {
  // With both names at their full widths the top line measures 32 + 116 + 18 + 204 plus three gaps
  // of 5, which is 385. Starting at x = -128 it ends at 257, inside the row's edge at 268, so
  // there is little room to widen a name.
  const [face, leader, target, victim, heads] = [
    ref(RallyFace),
    ref(Label),
    ref(Label),
    ref(Avatar),
    ref(Node),
  ]
  const [attack, defend, details, assist, share] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  return (
    <Picture name="rally" of="kit/row" width={536} height={290}>
      <AllianceAssemlbyItem
        face={face}
        fromName={leader}
        toName={target}
        toIcon={victim}
        attackIconParent={heads}
        playerIcon={member}
        attackMark={attack}
        defendMark={defend}
        gotoDetail={details}
        gotoAssistance={assist}
        shareBtn={share}
      />
      <Button clickEvents={[on(AllianceAssemlbyItem, 'Click')]} />
      <CornerTag ref={attack} text="assembly_attack" color="red" left={-3} y={114} />
      <CornerTag ref={defend} text="112188" color="blue" left={-3} y={114} />
      <Line gap={5} anchorX={0} x={-128} y={114}>
        <Picture of="horn" size={32} />
        <Snug name="leader" ref={leader} {...NAMES} width={116} />
        <Picture of="next" size={18} />
        <Snug name="to" ref={target} {...NAMES} width={204} />
      </Line>
      <Face ref={face} y={24}>
        <PlayerHead ref={victim} width={52} x={-140} y={-40} />
      </Face>
      <Line ref={heads} gap={5} anchorX={0} x={-248} y={-84} />
      <TextButton
        name="share"
        ref={share}
        text="104434"
        size="s"
        color="blue"
        width={116}
        x={196}
        y={67}
        onClick={on(AllianceAssemlbyItem, 'onShareClick')}
      />
      <TextButton
        name="details"
        ref={details}
        text="rally_details"
        color="blue"
        width={166}
        x={168}
        y={-88}
        onClick={on(AllianceAssemlbyItem, 'Click')}
      />
      <TextButton
        name="assist"
        ref={assist}
        text="102703"
        width={166}
        x={168}
        y={-88}
        onClick={on(AllianceAssemlbyItem, 'GoToAssistance')}
      />
    </Picture>
  )
}

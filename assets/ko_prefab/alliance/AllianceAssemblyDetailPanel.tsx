/*
 * Shows one rally in detail: its face, the member and troop counts, a list of members and a single
 * action button. The panel component fills the labels and the list, and MemberRow builds the
 * list's row, whose own component handles toggling, speeding up and sending back. Refs tie both
 * components to their views, and taps come back to them through method names given to on.
 */
import {
  Box,
  buttonFaces,
  CornerTag,
  Dialog,
  Line,
  LongList,
  Picture,
  Progress,
  Quiet,
  Ribbon,
  Snug,
  TextButton,
  Title,
  Value,
} from '#/assets/kit'
import { Face } from '#/assets/kit/rallies/face'
import { TROOP_TEXT_X, TroopPlate } from '#/assets/kit/troops'
import { Label, Node, on, ProgressBar, prefab, ref } from '@/engine'
import { AllianceAssemlbyDetailItemMember } from '@/features/rallies/detail/AllianceAssemlbyDetailItemMember'
import { AllianceAssemlbyDetailPanel } from '@/features/rallies/detail/AllianceAssemlbyDetailPanel'
import { RallyFace } from '@/features/rallies/RallyFace'
import { KeyButton } from '@/ui/controls'
import { EntryList } from '@/ui/lists'

/**
 * Shared by the four pieces of the troop count, so that caption, current number, maximum and
 * ending read as one line of text; MemberRow uses it for the power value too. Without `as const`
 * the type of color would widen from 'plain' to string.
 */
const WORDS = { color: 'plain', size: 21 } as const

export default prefab(() => {
  // action and caption are two refs to the same button: the array given as its ref yields both the
  // KeyButton and the Label. One button serves joining and leaving, so the panel also gets a green
  // and a red set of faces, both in size 'm' to fit the same shape.
  const [face, list, action, caption] = [ref(RallyFace), ref(EntryList), ref(KeyButton), ref(Label)]
  const [units, capacity, members, rewards] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  return (
    <Dialog name="AllianceAssemlbyDetailPanel" title="assembly_join" icon="flag" width={590} height={960}>
      <AllianceAssemlbyDetailPanel
        face={face}
        curPeople={units}
        maxPeople={capacity}
        assemblycurpeople={members}
        list={list}
        remainderLabel={rewards}
        actionBtn={action}
        actionFaces={{ join: buttonFaces('green', 'm'), leave: buttonFaces('red', 'm') }}
        actionLabel={caption}
      />
      <Face ref={face} top={20}>
        <CornerTag text="assembly_attack" color="red" left={-14} top={-20} />
        <Quiet text="assembly_afterattack" size={18} width={110} x={246} y={26} align="right" />
      </Face>
      <Box top={156} height={36}>
        <Picture of="friends" size={34} x={-230} />
        <Value ref={members} size={21} x={-206} width={200} align="left" />
        <Line gap={8} anchorX={1} x={246}>
          <Picture of="tank" size={40} />
          <Line gap={0}>
            <Snug text="assembly_armyinfo" {...WORDS} />
            <Snug ref={units} {...WORDS} />
            <Snug ref={capacity} {...WORDS} />
            <Snug text="assembly_armyinfo_end" {...WORDS} />
          </Line>
        </Line>
      </Box>
      <Ribbon text="assembly_ing" color="blue" width={340} top={194} />
      <LongList ref={list} width={530} top={254} bottom={146} gap={8}>
        <MemberRow />
      </LongList>
      <Quiet text="assembly_joininfo" size={19} width={520} bottom={116} />
      <Value ref={rewards} size={20} width={520} bottom={92} />
      <TextButton
        name="action"
        ref={[action, caption]}
        width={300}
        bottom={18}
        onClick={on(AllianceAssemlbyDetailPanel, 'CallBackAssembly')}
      />
    </Dialog>
  )
})

/**
 * Builds the row pattern for one member. The row component goes in through TroopPlate's row prop
 * instead of as a child, and the plate's toggle calls Click on it.
 */
function MemberRow(): Node {
  // The bar is 208 wide and centred at TROOP_TEXT_X + 104, so its left end lines up with the power
  // text above. Inside it the state text runs from -94 to 14 and the time from 14 to 94; widening
  // either one makes them overlap.
  const [power, state, time, bar] = [ref(Label), ref(Label), ref(Label), ref(ProgressBar)]
  // Both buttons share x = 124 but stand 50 apart, at y = 27 and y = -23, so they can be visible
  // together. Separate refs let the row component treat them independently.
  const [speedUp, sendBack] = [ref(Node), ref(Node)]
  const row = (
    <AllianceAssemlbyDetailItemMember
      power={power}
      marchBar={bar}
      stateLabel={state}
      timeLabel={time}
      speedBtn={speedUp}
      backBtn={sendBack}
    />
  )
  return (
    <TroopPlate name="member" row={row} onToggle={on(AllianceAssemlbyDetailItemMember, 'Click')} room={206}>
      <Line gap={6} anchorX={0} x={TROOP_TEXT_X} y={4}>
        <Snug text="102480" color="quiet" size={19} width={100} />
        <Snug ref={power} {...WORDS} width={100} />
      </Line>
      <Progress ref={bar} size="m" width={208} x={TROOP_TEXT_X + 104} y={-25}>
        <Title ref={state} size={17} width={108} x={-94} y={1} align="left" />
        <Title ref={time} size={17} width={80} x={94} y={1} align="right" />
      </Progress>
      <TextButton
        name="sendBack"
        ref={sendBack}
        text="assembly_return"
        color="red"
        size="s"
        width={122}
        x={124}
        y={27}
        onClick={on(AllianceAssemlbyDetailItemMember, 'BackAssembly')}
      />
      <TextButton
        name="speedUp"
        ref={speedUp}
        text="102211"
        size="s"
        width={122}
        x={124}
        y={-23}
        onClick={on(AllianceAssemlbyDetailItemMember, 'SpeedClick')}
      />
    </TroopPlate>
  )
}

/*
 * Lists past reinforcements in a records dialog, where the panel component drives the list and the
 * item component on the row gets the player's head and name, the troop count, the day and the
 * time.
 */
import { Name, Picture, Quiet, Value } from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { RecordsDialog } from '#/assets/kit/rallies/records'
import { Label, prefab, ref } from '@/engine'
import {
  AllianceAssistanceRecordItem,
  AllianceAssistanceRecordPanel,
} from '@/features/rallies/reinforcements/AllianceAssistanceRecordPanel'
import { EntryList } from '@/ui/lists'
import { Avatar } from '@/ui/widgets/Avatar'

export default prefab(() => {
  const [list, head] = [ref(EntryList), ref(Avatar)]
  // Columns are aligned by hand: the headings are pairs of text and x, and the row's parts have to
  // follow them. The time heading and the day and time labels all stand at x = 184, for example,
  // with the day at y = 16 above the time at y = -11. Moving a column means changing both places.
  const [name, count, day, time] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  return (
    <RecordsDialog
      name="AllianceAssistanceRecordPanel"
      title="assistance_record"
      panel={<AllianceAssistanceRecordPanel list={list} />}
      listRef={list}
      headings={[
        ['assistance_er', -150],
        ['assistance_armynums', 56],
        ['assistance_time', 184],
      ]}
    >
      <Picture name="record" of="kit/row" width={524} height={109}>
        <AllianceAssistanceRecordItem
          playerName={name}
          playerIcon={head}
          armyNum={count}
          day={day}
          time={time}
        />
        <PlayerHead ref={head} width={80} x={-208} y={3} />
        <Name ref={name} size={24} x={-158} y={3} width={164} align="left" />
        <Picture of="tank" size={40} x={32} y={3} />
        <Value ref={count} x={58} y={3} width={56} align="left" />
        <Value ref={day} size={21} x={184} y={16} width={130} />
        <Quiet ref={time} x={184} y={-11} width={130} />
      </Picture>
    </RecordsDialog>
  )
})

/*
 * Builds the list of reinforcing troops, with a send-back button in the row and a history button
 * below. The view is exported as a function as well as wrapped in a prefab, so it can be set
 * inside another dialog or created by itself. The panel component drives the list and opens the
 * record, while the row item gets the count label and handles toggling and sending back.
 */
import { Box, FILL, LongList, Picture, Quiet, TextButton, Value } from '#/assets/kit'
import { TROOP_TEXT_X, TroopPlate } from '#/assets/kit/troops'
import { Label, type Node, on, prefab, ref } from '@/engine'
import { AllianceAssistanceItem } from '@/features/rallies/reinforcements/AllianceAssistanceItem'
import { AllianceAssistancesPanel } from '@/features/rallies/reinforcements/AllianceAssistancesPanel'
import { EntryList } from '@/ui/lists'

export function Reinforcements(): Node {
  // Made inside the function, so two calls get separate refs. In the row, the tank is 40 wide and
  // centred at TROOP_TEXT_X + 20, so it ends at + 40 and leaves 6 before the count at + 46.
  const [list, count] = [ref(EntryList), ref(Label)]
  return (
    <Box name="AllianceAssistancesNode" {...FILL}>
      <AllianceAssistancesPanel list={list} />
      <LongList
        ref={list}
        width={526}
        top={14}
        bottom={96}
        gap={3}
        empty="assistance_empty"
        emptyIcon="friends"
      >
        <TroopPlate
          name="guest"
          row={<AllianceAssistanceItem armyNum={count} />}
          onToggle={on(AllianceAssistanceItem, 'Click')}
          room={90}
        >
          <Picture of="tank" size={40} x={TROOP_TEXT_X + 20} y={-12} />
          <Value ref={count} width={56} x={TROOP_TEXT_X + 46} y={-12} align="left" />
          <Quiet text="assembly_armyembattle" size={19} width={108} x={-54} y={-12} align="left" />
          <TextButton
            name="sendBack"
            text="assembly_return"
            color="red"
            size="s"
            width={122}
            x={124}
            y={3}
            onClick={on(AllianceAssistanceItem, 'Callback')}
          />
        </TroopPlate>
      </LongList>
      <TextButton
        name="history"
        text="assistance_record"
        icon="scroll"
        color="blue"
        width={280}
        bottom={20}
        onClick={on(AllianceAssistancesPanel, 'OpenRecord')}
      />
    </Box>
  )
}

export default prefab(() => <Reinforcements />)

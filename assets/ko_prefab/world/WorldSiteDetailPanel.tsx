/*
 * Lays out the dialog that shows a site and the troops in it. The top part holds the picture,
 * name, coordinates and two counts, the list below repeats the Troop row, and a button at the
 * bottom calls onFightClick. WorldSiteDetailPanel owns the dialog's labels and the list, while
 * every row carries its own WorldTroopItem, which handles the clicks made inside that row.
 */
import {
  Box,
  Chip,
  Dialog,
  Inset,
  Line,
  LongList,
  Name,
  Picture,
  Progress,
  Quiet,
  Snug,
  TextButton,
} from '#/assets/kit'
import { Coordinates } from '#/assets/kit/places'
import { TROOP_TEXT_X, TroopPlate } from '#/assets/kit/troops'
import { Label, Node, on, ProgressBar, prefab, ref, Sprite } from '@/engine'
import { WorldSiteDetailPanel } from '@/features/worldSites/garrison/WorldSiteDetailPanel'
import { WorldTroopItem } from '@/features/worldSites/garrison/WorldTroopItem'
import { EntryList } from '@/ui/lists'

/**
 * Serves as the pattern for the rows of the list: it is passed to LongList as its child and not
 * placed by hand for each troop.
 */
function Troop(): Node {
  // powerLine and gathering are the nodes to switch, power and amount the labels inside them.
  // Switching just a label would leave its caption, or the bar, standing beside an empty place.
  const [power, powerLine, amount, bar, gathering, recall] = [
    ref(Label),
    ref(Node),
    ref(Label),
    ref(ProgressBar),
    ref(Node),
    ref(Node),
  ]
  // The component is made apart from the tree because TroopPlate takes it as a prop and not as a
  // child. It shares its refs with the nodes below, so both sides have to use the same ref
  // objects.
  const row = (
    <WorldTroopItem
      LabPower={power}
      PowerNode={powerLine}
      ResourceNode={gathering}
      LabResource={amount}
      ProgressBar={bar}
      BtnBack={recall}
    />
  )
  return (
    <TroopPlate row={row} onToggle={on(WorldTroopItem, 'onToggleArmyClick')}>
      {/* Both stand in one place, and take turns. */}
      <Line ref={powerLine} gap={0} anchorX={0} x={TROOP_TEXT_X} y={-12}>
        <Snug text="102480" color="quiet" size={19} width={100} />
        <Snug ref={power} color="plain" size={20} width={100} />
      </Line>
      <Box ref={gathering} name="ResourceNode" x={TROOP_TEXT_X} y={-12}>
        <Quiet text="100479" size={18} width={74} align="left" />
        <Progress ref={bar} textRef={amount} size="m" color="yellow" width={134} x={145} />
      </Box>
      <TextButton
        ref={recall}
        name="BtnBack"
        text="102718"
        color="red"
        size="s"
        width={116}
        x={126}
        y={3}
        onClick={on(WorldTroopItem, 'onBackClick')}
      />
    </TroopPlate>
  )
}

export default prefab(() => {
  // marches fills LabPlayerNum and units fills LabArmyNum, so look to the property names when
  // tracing a count into the class.
  const [name, place, marches, units] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // picture and model share the place at x -176. The model's box is empty here and waits for
  // content, so the picture should be off while a model stands there.
  const [picture, model, list] = [ref(Sprite), ref(Node), ref(EntryList)]
  // The top part ends at 18 + 150 = 168 and the list starts 10 lower, at 178. Its bottom distance
  // of 104 keeps the rows clear of the send button, so a taller button or top part means changing
  // these numbers too.
  return (
    <Dialog name="WorldSiteDetailPanel" title="assembly_join" icon="shield" width={596} height={900}>
      <WorldSiteDetailPanel
        SiteIcon={picture}
        ThroneNode={model}
        LabSiteName={name}
        LabPos={place}
        LabPlayerNum={marches}
        LabArmyNum={units}
        list={list}
      />
      <Inset top={18} width={520} height={150}>
        <Picture ref={picture} width={140} height={127} x={-176} />
        <Box ref={model} name="ThroneNode" x={-176} />
        <Name ref={name} size={29} width={216} x={-84} y={42} align="left" />
        <Coordinates ref={place} size={20} height={40} x={194} y={42} width={116} />
        <Line anchorX={0} x={-84} y={-2} gap={6}>
          <Chip text="assembly_attack" width={130} x={0} y={0} />
          <Snug ref={marches} color="plain" width={180} />
        </Line>
        <Line anchorX={0} x={-84} y={-42} gap={6}>
          <Picture of="helmet" size={34} />
          <Snug text="assembly_armyinfo_2" color="plain" width={220} />
          <Snug ref={units} color="plain" width={70} />
        </Line>
      </Inset>
      <LongList ref={list} width={530} top={178} bottom={104} empty="site_no_garrison" emptyIcon="flag">
        <Troop />
      </LongList>
      <TextButton
        name="send"
        text="102703"
        size="l"
        width={300}
        bottom={16}
        onClick={on(WorldSiteDetailPanel, 'onFightClick')}
      />
    </Dialog>
  )
})

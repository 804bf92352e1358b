import armyIcon from '#/assets/ko_prefab/item/armyiconitem'
import { Label, Node, ref } from '@/engine'
import { TroopRow } from '@/ui/items/TroopRow'
import { Avatar } from '@/ui/widgets/Avatar'
import { Box, Chip, Grid, type Handler, type Holding, Inset, Name, Picture, Quiet, SignButton } from '.'
import { PlayerHead } from './playerHead'

interface Plate extends Holding {
  /** The row's own component, which finds the `TroopRow` beside it. */
  row?: unknown
  /** Runs when one of the keys unfolds or folds the units. */
  onToggle: Handler
  /** Kept free on the right of the name. */
  room?: number
}

export const TROOP_PLATE = { width: 520, height: 112 }
/** The left edge of the words beside the head, from the middle of the plate. */
export const TROOP_TEXT_X = -152

/** A row for one player's troops: his head and name, and a key that unfolds his units. Children stand on the plate. */
export function TroopPlate({ row, onToggle, room = 200, children, ...place }: Plate): Node {
  const [name, head, leader, expand, fold] = [ref(Label), ref(Avatar), ref(Node), ref(Node), ref(Node)]
  const [body, ground, units] = [ref(Node), ref(Node), ref(Node)]
  const { width } = TROOP_PLATE
  return (
    <Box name="troop" {...place} {...TROOP_PLATE}>
      {row}
      <TroopRow
        playerName={name}
        playerIcon={head}
        leaderMark={leader}
        expandBtn={expand}
        foldBtn={fold}
        body={body}
        background={ground}
        armyParnent={units}
        armyPrefab={armyIcon}
      />
      <Inset name="units" ref={ground} width={width - 12} height={216} active={false}>
        <Quiet text="assembly_armydetail" top={64} />
        <Box top={98}>
          <Grid ref={units} gap={6} width={520} scale={0.92} />
        </Box>
      </Inset>
      <Picture name="plate" ref={body} of="kit/row" {...TROOP_PLATE}>
        <PlayerHead ref={head} width={84} x={-206} y={4} />
        <Chip name="leader" ref={leader} text="assembly_leader" width={96} x={-206} y={-34} active={false} />
        <Name name="name" ref={name} size={24} x={TROOP_TEXT_X} y={32} width={412 - room} align="left" />
        {children}
        <SignButton name="expand" ref={expand} sign="unfold" x={222} y={3} onClick={onToggle} />
        <SignButton name="fold" ref={fold} sign="fold" x={222} y={3} onClick={onToggle} active={false} />
      </Picture>
    </Box>
  )
}

/*
 * Builds the marker for placing a building on the map: four tinted tiles, a half-clear building
 * over them, its name, and buttons to cancel or confirm. WorldAddingItem gets the refs and takes
 * both clicks.
 */
import { Box, IconButton, Picture } from '#/assets/kit'
import { Plate, Standing } from '#/assets/kit/world/things'
import { Tile_H, Tile_W } from '@/core/world'
import { Label, Node, on, prefab, ref } from '@/engine'
import { WorldAddingItem } from '@/features/territory/placing/WorldAddingItem'

/** The root stands on the top tile; this leads down to the middle of the four. */
const MIDDLE = -Tile_H / 2
/**
 * Top, right, left and bottom tile of a diamond, in that order. The mean of their heights is (0 -
 * 1/2 - 1/2 - 1) / 4 = -1/2 of Tile_H, which is MIDDLE, where the building stands.
 */
const CELLS = [
  { x: 0, y: 0 },
  { x: Tile_W / 2, y: MIDDLE },
  { x: -Tile_W / 2, y: MIDDLE },
  { x: 0, y: -Tile_H },
]

export default prefab(() => {
  const [building, around, name] = [ref(Node), ref(Node), ref(Label)]
  // The refs keep the order of CELLS, and so do the names '1' to '4' and GroundItems. Reordering
  // CELLS changes which tile each index means to the class.
  const cells = CELLS.map(() => ref(Node))
  return (
    <Box name="prefabAddingItem">
      <WorldAddingItem ItemNode={building} GroundItems={cells} LabName={name} AroundNode={around} />
      <Box name="around" ref={around} y={MIDDLE} />
      {CELLS.map((place, i) => (
        <Picture
          name={String(i + 1)}
          ref={cells[i]}
          of="image/world_common/world_tile_white"
          {...place}
          scale={0.95}
          opacity={150}
        />
      ))}
      <Standing name="building" ref={building} of="image/world_unit/fortress_1" y={MIDDLE} opacity={225} />
      <Plate textRef={name} y={-150} />
      <IconButton
        name="BtnCancle"
        icon="cross"
        color="red"
        size="l"
        x={-52}
        y={130}
        scale={0.85}
        onClick={on(WorldAddingItem, 'onCancleClick')}
      />
      <IconButton
        name="BtnSure"
        icon="check"
        color="green"
        size="l"
        x={52}
        y={130}
        scale={0.85}
        onClick={on(WorldAddingItem, 'onSureClick')}
      />
    </Box>
  )
})

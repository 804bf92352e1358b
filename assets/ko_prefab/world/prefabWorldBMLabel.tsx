/*
 * Lays out the world-map label that carries level and time text. Each ref goes both to an element
 * and to a script, which is how LevelLabel and WorldObjBase reach what is drawn.
 */
import { Snug } from '#/assets/kit'
import { Plate } from '#/assets/kit/world/things'
import { Label, Node, prefab, ref } from '@/engine'
import { LevelLabel } from '@/features/world/tiles/LevelLabel'
import { WorldObjBase } from '@/ui/labels/WorldObjBase'

export default prefab(() => {
  // `boss` ends up on the timeLabel plate, and `display` holds the player plate alone.
  const [player, monster, boss, display] = [ref(Label), ref(Label), ref(Label), ref(Node)]
  return (
    <Node name="prefabWorldBMLabel">
      <WorldObjBase display={display} />
      <LevelLabel playerLevelLabel={player} monsterLevelLabel={monster} timeLabel={boss} />
      <Plate name="playerLevelLabel" ref={display} of="world/player_plate" textRef={player} size={13} />
      <Node name="monsterLevelLabel">
        <Snug ref={monster} size={15} width={96} y={1} />
      </Node>
      <Plate name="timeLabel" textRef={boss} />
    </Node>
  )
})

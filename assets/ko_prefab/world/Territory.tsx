/*
 * Builds a territory on the world map: the building, a construction site and a name plate, all
 * handed to WITerritory.
 */
import { Picture } from '#/assets/kit'
import { Plate, Standing } from '#/assets/kit/world/things'
import { Label, Node, prefab, ref, Sprite } from '@/engine'
import { WITerritory } from '@/features/territory/map/WITerritory'

export default prefab(() => {
  // site groups a half-transparent fortress with a hammer, so both go with one switch. The real
  // building is a sibling and is not affected by it.
  const [site, plate, name, building] = [ref(Node), ref(Node), ref(Label), ref(Sprite)]
  return (
    <Node name="Territory">
      <WITerritory Icon={building} Building={site} NameNode={plate} LabName={name} />
      <Standing ref={building} />
      <Node ref={site} name="Building">
        <Standing of="image/world_unit/fortress_1" opacity={150} />
        <Picture of="hammer" size={72} y={60} />
      </Node>
      <Plate ref={plate} textRef={name} y={-80} />
    </Node>
  )
})

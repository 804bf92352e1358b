/*
 * Builds an air drop on the world map with two states, a standing crate with a name plate and a
 * falling one, which WIAirDrop receives as separate nodes.
 */
import { Picture } from '#/assets/kit'
import { Plate } from '#/assets/kit/world/things'
import { Label, Node, prefab, ref, Sprite } from '@/engine'
import { WIAirDrop } from '@/features/airDrops/map/WIAirDrop'

export default prefab(() => {
  // falling starts inactive and standing active. The shadow lies outside both, so switching
  // between them leaves it in place.
  const [falling, standing, name, crate] = [ref(Node), ref(Node), ref(Label), ref(Sprite)]
  return (
    <Node name="AirDrop">
      <WIAirDrop AnimeNode={falling} ModelNode={standing} LabName={name} Icon={crate} />
      <Picture of="effect/shadow" y={-20} />
      <Node ref={standing} name="ModelNode">
        <Picture ref={crate} width={140} height={140} y={36} />
        <Plate textRef={name} y={-56} />
      </Node>
      <Node ref={falling} name="AnimeNode" active={false}>
        <Picture of="airdrop" size={140} y={36} />
      </Node>
    </Node>
  )
})

/*
 * Builds a site on the world map: the building with a dome and a flag, and a block of text lines
 * under it. WIWorldSite receives refs to all of these and drives them.
 */
import { Picture, Snug } from '#/assets/kit'
import { PeaceDome, Plate, Standing, StateLine } from '#/assets/kit/world/things'
import { Label, Node, prefab, ref, Sprite } from '@/engine'
import { WIWorldSite } from '@/features/worldSites/map/WIWorldSite'

export default prefab(() => {
  // block holds the four text lines, from the name at -80 down to the owner at -148, so they can
  // be hidden or moved as one. The dome and the flag are its siblings and stay unaffected.
  const [shield, block, flag] = [ref(Node), ref(Node), ref(Node)]
  const [name, owner, state, time] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  const [building, icon] = [ref(Sprite), ref(Sprite)]
  return (
    <Node name="WorldSite">
      <WIWorldSite
        Icon={building}
        ShieldNode={shield}
        decorateNode={flag}
        UINode={block}
        LabName={name}
        LabOwner={owner}
        LabState={state}
        LabTime={time}
        StateIcon={icon}
      />
      <Standing ref={building} scale={1.3} />
      <PeaceDome ref={shield} scale={1.6} />
      <Picture ref={flag} of="flag" size={52} y={150} />
      <Node ref={block} name="UINode">
        <Plate textRef={name} y={-80} />
        <StateLine icon={icon} label={state} y={-107} />
        <Snug ref={time} size={16} y={-128} />
        <Snug ref={owner} size={16} color="news" y={-148} />
      </Node>
    </Node>
  )
})

/*
 * Makes the prefab of a throne or tower on the world map: the building, its peace dome, a node for
 * effects and the lines of text below, all bound to `WIThrone`.
 */
import { Label, Node, prefab, ref, Sprite } from '@/engine'
import { WIThrone } from '@/features/throne/map/WIThrone'
import { Snug } from '../texts'
import { PeaceDome, Plate, Standing, StateLine } from './things'

/** The throne or a tower, `side` tiles wide. */
export const throneBuilding = (name: string, of: string, side: number) =>
  prefab(() => {
    // `time` is the node of the same text whose label is `left`, so the countdown can be written
    // and hidden separately.
    const [shield, block, time, effects] = [ref(Node), ref(Node), ref(Node), ref(Node)]
    const [title, state, left, icon] = [ref(Label), ref(Label), ref(Label), ref(Sprite)]
    // The text moves down with the building's size, but its spacing stays the same. With `side` 2
    // the name is at -84, the state at -111 and the time at -132.
    const foot = -42 * side
    return (
      <Node name={name}>
        <WIThrone
          ShildNode={shield}
          UINode={block}
          TimeNode={time}
          EffectNode={effects}
          LabName={title}
          LabState={state}
          LabTime={left}
          StateIcon={icon}
        />
        <Standing of={of} />
        <PeaceDome ref={shield} scale={side * 0.9} />
        <Node ref={effects} name="EffectNode" y={60} />
        <Node ref={block} name="UINode">
          <Plate textRef={title} y={foot} />
          <StateLine icon={icon} label={state} y={foot - 27} />
          <Snug ref={[left, time]} size={16} y={foot - 48} />
        </Node>
      </Node>
    )
  })

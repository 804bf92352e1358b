import { Button, Node, on, type Prefab, picture, ref, Sprite } from '@/engine'
import { FACINGS, type Facing, leadsFirst } from '@/features/world/armies/facing'
import { WorldMarchComponent } from '@/features/world/armies/WorldMarchComponent'
import { Box } from '../Box'
import { Picture } from '../pictures'

/** The units from the leader backwards: pixels ahead of the column's middle, and to its side. */
const UNITS = [
  { unit: 'leader', ahead: 46, aside: 0 },
  { unit: 'second', ahead: 0, aside: 0 },
  { unit: 'foot', ahead: -36, aside: 10 },
  { unit: 'foot', ahead: -36, aside: -10 },
  { unit: 'foot', ahead: -58, aside: 10 },
  { unit: 'foot', ahead: -58, aside: -10 },
]
/** Pictures are centred on their bodies; their wheels and feet belong on the line. */
const LIFT = 12
/** A whole column is about as long as a city is wide. */
const SCALE = 0.72

export function unitsOf(look: string, facing: Facing): Node[] {
  const heading = (FACINGS.indexOf(facing) * Math.PI) / 4
  const [cos, sin] = [Math.cos(heading), Math.sin(heading)]
  const units = UNITS.map(({ unit, ahead, aside }) => {
    // Of two who walk side by side, the nearer one is drawn later.
    const side = cos > 0 === leadsFirst(facing) ? aside : -aside
    return (
      <Picture
        of={`world/march/${look}/${unit}_${facing}`}
        x={ahead * cos - side * sin}
        y={ahead * sin + side * cos + LIFT}
      />
    )
  })
  return leadsFirst(facing) ? units : units.reverse()
}

interface Column {
  name: string
  /** The folder of its pictures under "world/march/". */
  look: string
  /** The avatar of a rally's member; without it the column shows none. */
  head?: Prefab
  /** It carries an air drop. */
  crate?: boolean
}

/** A marching army, drawn once for each of eight directions. */
export function MarchColumn({ name, look, head, crate }: Column): Node {
  const facings = Object.fromEntries(FACINGS.map(facing => [facing, ref(Node)])) as Record<
    Facing,
    ReturnType<typeof ref<Node>>
  >
  const [tapArea, crateIcon] = [ref(Node), ref(Sprite)]
  return (
    <Node name={name}>
      <WorldMarchComponent
        {...facings}
        btnClickNode={tapArea}
        headerBorder={head ? picture('kit/head_frame') : null}
        headerPrefab={head ?? null}
        AirDropIcon={crate ? crateIcon : null}
      />
      {FACINGS.map(facing => (
        <Box name={facing} ref={facings[facing]} active={false} scale={SCALE}>
          {unitsOf(look, facing)}
        </Box>
      ))}
      {crate && <Picture ref={crateIcon} width={48} height={48} y={48} />}
      <Box name="btnClick" ref={tapArea} width={96} height={88} y={LIFT}>
        <Button clickEvents={[on(WorldMarchComponent, 'onBtnClick')]} />
      </Box>
    </Node>
  )
}

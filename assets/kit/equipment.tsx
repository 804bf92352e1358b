/*
 * Draws army equipment at three scales: a piece in a cell, a card that tells its name and bonus,
 * and a page with a row of slots for each army. `Piece` and `PieceCard` both hand their labels to
 * an `ArmyEquipItem`. A slot puts a `Piece` under its lock, plus, gear and red point and gives all
 * of them to `EquipSlot`, while the page keeps one spare piece for `ArmyEquipPage`.
 */
import { Animation, Button, Label, Node, on, RichText, ref } from '@/engine'
import { ArmyEquipItem } from '@/features/equipment/ArmyEquipItem'
import { ArmyEquipPage } from '@/features/equipment/pages/ArmyEquipPage'
import { EquipSlot } from '@/features/equipment/pages/EquipSlot'
import { ARMY_TYPES } from '@/features/equipment/rules'
import { PropItem } from '@/ui/items'
import { turn } from '../motion/clips'
import { Box, FILL, type Holding, type Place } from './Box'
import { CellCount, ItemCell } from './cells'
import { Inset } from './frames'
import { Column, Line } from './lines'
import { RedPoint } from './marks'
import { Picture } from './pictures'
import { Body, Name, Quiet } from './texts'
import { Thing } from './things'

interface Cell extends Holding {
  /** Its name stands below, and its level in the corner. */
  named?: boolean
}

/** A piece of equipment in its cell. `ref(ArmyEquipItem)` refers to it. */
export function Piece({ width = 99, named, children, ...place }: Cell): Node {
  // `name` and `level` are bound to labels only when `named` is set. Otherwise the component gets
  // null in their place, not a reference that nothing fills.
  const [icon, name, level] = [ref(PropItem), ref(Label), ref(Label)]
  // The name stands outside the scaled cell, so its size does not follow `width`. For a width of
  // 94 it is centred at -47 - 22 = -69 and is 44 high, so it starts right at the cell's lower
  // edge.
  return (
    <Box name="piece" {...place} width={width} height={width}>
      <ArmyEquipItem icon={icon} nameLabel={named ? name : null} levelLabel={named ? level : null} />
      <ItemCell width={width}>
        <Thing ref={icon} />
        {named && <CellCount name="level" ref={level} size={23} />}
        {children}
      </ItemCell>
      {named && (
        <Body
          name="name"
          ref={name}
          size={18}
          smallest={14}
          width={width + 8}
          height={44}
          y={-width / 2 - 22}
        />
      )}
    </Box>
  )
}

/**
 * `described` is true unless set to false. Then the bonus label keeps its room, but
 * `ArmyEquipItem` gets null for it.
 */
interface Card extends Place {
  /** Above the piece: a text id. */
  heading?: string
  /** Tells the bonus too. */
  described?: boolean
}

/** A piece with its name and bonus below. */
export function PieceCard({ heading, described = true, ...place }: Card): Node {
  const [icon, name, bonus] = [ref(PropItem), ref(Label), ref(RichText)]
  // The heading is centred at 112, above the box's upper edge at 105, so a caller has to leave
  // room over the card.
  return (
    <Box name="card" {...place} width={220} height={210}>
      <ArmyEquipItem icon={icon} nameLabel={name} descLabel={described ? bonus : null} />
      {heading && <Quiet text={heading} width={220} y={112} />}
      <ItemCell width={112} y={38}>
        <Thing ref={icon} />
      </ItemCell>
      <Name ref={name} size={22} smallest={15} width={220} y={-42} />
      <Body
        name="bonus"
        ref={bonus}
        rich={true}
        color="white"
        size={20}
        smallest={15}
        width={220}
        height={30}
        y={-74}
      />
    </Box>
  )
}

function Slot({ armyType, pos }: { armyType: number; pos: number }): Node {
  // `item` reaches the outer box of `Piece` through its placement properties, since `Piece` does
  // not pick `ref` out.
  const [item, lock, add, point, working] = [ref(ArmyEquipItem), ref(Node), ref(Node), ref(Node), ref(Node)]
  // The touch area comes last and fills the slot, so it lies over the piece and the marks and
  // takes the taps for `EquipSlot`. Keep it last when adding a mark.
  return (
    <Box name={`slot${armyType}_${pos}`} width={94} height={94}>
      <EquipSlot
        armyType={armyType}
        pos={pos}
        item={item}
        lockNode={lock}
        addNode={add}
        pointNode={point}
        effect_upgrade={working}
      />
      <Piece ref={item} width={94} named={true} />
      <Picture ref={lock} of="lock" size={52} />
      <Picture ref={add} of="plus" size={48} />
      <Picture ref={working} of="gear" size={48} x={30} y={-30}>
        <Animation defaultClip={turn('working', 3)} playOnLoad={true} />
      </Picture>
      <RedPoint ref={point} x={40} y={40} />
      <Box name="touch" {...FILL}>
        <Button clickEvents={[on(EquipSlot, 'onClick')]} />
      </Box>
    </Box>
  )
}

/**
 * The order matters: entry i is paired with `ARMY_TYPES[i]` and with `notes[i]`, so all three must
 * be reordered together.
 */
const ARMIES = [
  { title: '102024', icon: 'tank' },
  { title: '102025', icon: 'ship' },
  { title: '102224', icon: 'plane' },
] as const

interface Page {
  name: string
  /**
   * Every army gets the same positions. A row of n slots is 94n + 10(n - 1) wide: five take 510 of
   * the 548. With notes the row is centred at 156, only 118 from the right edge, so two slots
   * (198) fit and three (302) would stick out.
   */
  positions: number[]
  /** Text ids, one for each army; they stand beside the slots. */
  notes?: string[]
  /**
   * Left out, it reaches `ArmyEquipPage` as an empty string.
   */
  advice?: string
}

/** A page of the science screen: a row of slots for each army. */
export function EquipmentPage({ name, positions, notes, advice }: Page): Node {
  // One inactive piece for the whole page. It is placed after the column, so once shown it is
  // drawn over the slots.
  const flyer = ref(ArmyEquipItem)
  return (
    <Box name={name} {...FILL}>
      <ArmyEquipPage flyer={flyer} advice={advice ?? ''} />
      <Column top={20} gap={14} width={548}>
        {ARMIES.map(({ title, icon }, i) => (
          <Inset width={548} height={228}>
            <Picture of={icon} size={56} left={14} top={8} />
            <Name text={title} size={27} left={80} top={20} align="left" />
            {notes && <Body text={notes[i]} width={280} height={100} left={20} y={-13} align="left" />}
            <Line gap={10} y={-13} x={notes ? 156 : 0}>
              {positions.map(pos => (
                <Slot armyType={ARMY_TYPES[i]!} pos={pos} />
              ))}
            </Line>
          </Inset>
        ))}
      </Column>
      <Piece name="flyer" ref={flyer} width={94} active={false} />
    </Box>
  )
}

/*
 * Builds the templates for an item that is picked up, moved, put down, removed or merged. They
 * hold layout and starting states but no logic: the red and green grounds and the line of old and
 * new values start inactive, and the ring around the bin starts empty with a `fillRange` of 0.
 * Taps on the cross and the check go through `asks` to the EventComponent beside them. An arrow is
 * drawn 16 above the middle of a node that is then turned, so its angle also sets its place: at 54
 * degrees it moves to about x -13, y 9, the upper left.
 */
import {
  Animation,
  AnimationClip,
  Color,
  FillType,
  Layout,
  LayoutType,
  Node,
  picture,
  powerOut,
  Sprite,
  SpriteType,
  sineIn,
} from '@/engine'
import { EventComponent } from '@/features/home/widgets/EventComponent'
import { pulse } from '../../../motion/clips'
import { IconButton } from '../../buttons'
import { Line } from '../../lines'
import { Picture } from '../../pictures'
import { Snug, Title } from '../../texts'
import { asks } from './ItemMark'

/** Below the item's figure: first what lies on the ground. */
const ON_GROUND = -2

/**
 * Where the puffs start, from left to right. The index of each is both its key in the clip and the
 * name of its picture below, so the two must come from this same list. The height follows from x,
 * which lays the puffs along the two lower edges of the item: 0 starts at y -50, -30 at -35 and
 * -56 at -22. In 0.4 seconds each one rises by 16 and moves out to 2.1 times its x, so -56 ends at
 * -117.6 while the middle one only rises.
 */
const PUFFS = [-56, -30, 0, 30, 56]
/** Dust flies out on all sides, from an item two cells wide. */
const puffs = new AnimationClip(
  'A_yidongjianzhu',
  Object.fromEntries(
    PUFFS.map((x, i) => [
      String(i),
      {
        x: { 0: x, 0.4: [2.1 * x, powerOut(2)] },
        y: { 0: Math.abs(x) / 2 - 50, 0.4: [Math.abs(x) / 2 - 34, powerOut(2)] },
        scale: { 0: 0.4, 0.4: [1, powerOut(2)] },
        opacity: { 0: 200, 0.4: [0, sineIn] },
      },
    ]),
  ),
)

/** Where the four arrows of a picked item point, from the upper left one clockwise. */
const ARROWS = [54, -54, -126, 126]

/** As wide as the words on it. */
const Pill = ({ name, children }: { name: string; children?: unknown }) => (
  <Picture name={name} of="kit/chip">
    <Layout type={LayoutType.Horizontal} spacingX={8} paddingLeft={13} paddingRight={13} fitWidth={true} />
    {children}
  </Picture>
)

/** What an item shows in the player's hand, and what the one below it would become. */
export const HoldingMarks = () => (
  <>
    <Node name="EffectNode">
      <Node name="anime">
        <Animation clips={[puffs]} />
        {PUFFS.map((_, i) => (
          <Picture name={String(i)} of="effect/dust" />
        ))}
      </Node>
    </Node>

    <Node name="ItemGround" zIndex={ON_GROUND}>
      <Node name="Red" active={false} />
      <Node name="Green" active={false}>
        <Sprite />
      </Node>
    </Node>
    <Picture name="GroundRedItem" of="home/cell_red" />

    <Node name="ArrowNode">
      {ARROWS.map((angle, i) => (
        <Node name={String(i + 1)} angle={angle}>
          <Picture of="home/arrow" y={16}>
            <Animation defaultClip={pulse('arrow')} playOnLoad={true} />
          </Picture>
        </Node>
      ))}
    </Node>

    <Pill name="ItemNameNode">
      <Snug name="Label" size={20} width={190} outline={0} y={1} />
      <Snug name="level" size={20} width={80} outline={0} y={1} />
    </Pill>

    <Node name="ItemFunctionTile">
      <EventComponent />
      <IconButton name="BtnCancle" icon="cross" color="red" size="l" onClick={asks('BaseItemTileCancle')} />
      <IconButton name="BtnSure" icon="check" color="green" size="l" onClick={asks('BaseItemTileSure')} />
    </Node>

    <Node name="LongTouchNode">
      <Picture of="kit/plate" />
      <Picture of="bin" size={40} />
      <Node name="HoldingProgress" width={84} height={84} color={Color.fromHex('ff5b5b')}>
        <Sprite
          spriteFrame={picture('kit/ring')}
          type={SpriteType.Filled}
          fillType={FillType.Radial}
          fillStart={0.25}
          fillRange={0}
        />
      </Node>
    </Node>

    <Node name="ItemMergeNode">
      <Picture name="light" of="effect/glow" />
      <Node name="nextLevelPrefabNode" />
      <Node name="mergeUINode">
        <Pill name="mergeNextLevelNode">
          <Snug name="labelNode" size={22} width={260} outline={0} y={1} />
        </Pill>
        <Line name="mergePromoteNode" y={-34} gap={6} active={false}>
          <Title name="mergeOldNode" size={22} width={110} />
          <Picture of="up" size={26} />
          <Title name="mergeNewValue" size={22} width={110} />
        </Line>
      </Node>
    </Node>
  </>
)

/*
 * Builds the templates for what a building produces: goods to collect, the progress of production,
 * and the training of units with its price. They share two pieces, a bubble and a ring that fills,
 * which take sizes from their callers. Taps are sent through `asks` to the EventComponent of the
 * template. Only the training mark has refs, which it passes to TrainingMark; parts of the others
 * can be told apart by their node names, so those names matter as much as the layout.
 */
import {
  Animation,
  Button,
  Color,
  FillType,
  Label,
  Layout,
  Node,
  picture,
  type Ref,
  ref,
  Sprite,
  SpriteType,
} from '@/engine'
import { TrainingMark } from '@/features/home/buildings/TrainingMark'
import { EventComponent } from '@/features/home/widgets/EventComponent'
import { flash } from '../../../motion/clips'
import { Picture, type PictureName } from '../../pictures'
import { Snug, Title } from '../../texts'
import { asks, ItemMark } from './ItemMark'

/**
 * The dark track under the golden ring, seen where the ring isn't filled yet.
 */
const INK = Color.fromHex('3b2a5e')
/**
 * Set on the node of the ring, not on its sprite.
 */
const GOLD = Color.fromHex('ffc231')
/**
 * A fraction of a full turn: 0.25 is 90 degrees.
 */
const TOP = 0.25

/**
 * The look of a ring that starts empty.
 */
interface Circle {
  /**
   * Both width and height. 50 on a track of 52 leaves a rim of 1 on each side.
   */
  size: number
  y?: number
  /**
   * For a caller that moves the bar itself. Without it a new ref is made that no caller sees.
   */
  bar?: Ref<Sprite>
}

/** Fills clockwise from the top. */
const CircleBar = ({ size, y = 0, bar = ref(Sprite) }: Circle) => (
  <Node name="circalBar" width={size} height={size} y={y} color={GOLD}>
    <Sprite
      ref={bar}
      spriteFrame={picture('kit/ring')}
      type={SpriteType.Filled}
      fillType={FillType.Radial}
      fillStart={TOP}
      fillRange={0}
    />
  </Node>
)

/**
 * How a bubble differs from the plain one.
 */
interface BubbleLook {
  /**
   * Left out where the caller draws its own picture as a child, as the training mark does.
   */
  icon?: PictureName
  /**
   * Applies to the bubble and its icon but not to the children, so those need their final sizes:
   * at 1.25 the bubble is 82.5 wide.
   */
  scale?: number
  /**
   * The default is worked out from `scale`, which therefore has to come first in the parameters:
   * 0.8 gives 29.6. The -5 of the key bubble adds up to the usual 37, as its parent stands at 42.
   */
  y?: number
  /**
   * Drawn over the icon, and they bob with the bubble.
   */
  children?: unknown
}

/** A bubble whose tip touches the roof. `scale` 1 is 66 px wide. */
const Bubble = ({ icon, scale = 1, y = 37 * scale, children }: BubbleLook) => (
  <Node name="bubble" y={y}>
    {/* Bobs. */}
    <Node name="shape">
      <Picture of="kit/harvest" scale={scale} />
      {icon && <Picture name="icon" of={icon} size={48 * scale} y={9 * scale} />}
      {children}
    </Node>
  </Node>
)

const Training = () => {
  // `unit` and `costIcon` start without a picture; `bar` passes through CircleBar to the sprite
  // that fills.
  const [unit, bar, costIcon] = [ref(Sprite), ref(Sprite), ref(Sprite)]
  const [count, cost, effect] = [ref(Label), ref(Label), ref(Animation)]
  // The plates around the two labels. They start inactive, and hiding one takes its text along.
  const [countNode, costNode] = [ref(Node), ref(Node)]
  // The price has its anchor at its right edge, so a longer one grows to the left, away from the
  // unit.
  return (
    <Node name="ProductingNode" width={96} height={116} anchorY={0}>
      <EventComponent />
      <Button clickEvents={[asks('ProductArmyClick')]} />
      <TrainingMark
        unit={unit}
        bar={bar}
        count={count}
        countNode={countNode}
        cost={cost}
        costIcon={costIcon}
        costNode={costNode}
        effect={effect}
      />
      <Bubble scale={1.25}>
        <Picture name="iconSpr" ref={unit} width={62} height={62} y={12} />
        <CircleBar size={90} y={11} bar={bar} />
        <Picture name="Effect" of="effect/glow" size={110} y={11} active={false}>
          <Animation ref={effect} clips={[flash('A_bingying_shanguang01')]} />
        </Picture>
        <Picture ref={countNode} name="proNumNode" of="kit/chip" width={37} x={34} y={42} active={false}>
          <Title ref={count} name="proNumLabel" size={20} width={30} y={1} />
        </Picture>
        <Picture
          ref={costNode}
          name="costNode"
          of="kit/number"
          scale={0.85}
          anchorX={1}
          x={-44}
          y={11}
          active={false}
        >
          <Layout paddingLeft={12} paddingRight={14} spacingX={3} fitWidth={true} />
          <Picture name="costIcon" ref={costIcon} width={36} height={36} />
          <Snug ref={cost} name="costLabel" size={27} width={110} color={Color.BLACK} outline={0} y={2} />
        </Picture>
      </Bubble>
    </Node>
  )
}

/** What a building makes, and what waits on it. */
export const ProductionMarks = () => (
  <>
    <ItemMark name="ProductComplete" action="ProductCompleteClick">
      <Bubble icon="coin" />
    </ItemMark>

    <Node name="ProductResNode" width={48} height={52} anchorY={0}>
      <Node name="bgNode" y={26}>
        <Picture of="kit/ring" size={52} tint={INK} />
        <CircleBar size={50} />
      </Node>
      <Picture name="iconResSpr" of="coin" size={30} y={26} />
    </Node>

    <Training />

    {/* Beside the button that trains, away from its price. */}
    <Node name="BuildingFreeNode" zIndex={1} width={60} height={74} anchorY={0}>
      <EventComponent />
      <Button clickEvents={[asks('BuildingFreeNode')]} />
      <Bubble icon="helmet" scale={0.8} />
      <Picture of="effect/spark" size={26} x={24} y={62} />
    </Node>

    <Node name="AutoCollectNode" width={72} height={84} anchorY={0}>
      <EventComponent />
      <Node name="Enter" width={72} height={84} y={42}>
        <Button clickEvents={[asks('AutoCollectTile')]} />
        <Bubble icon="key" y={-5} />
      </Node>
    </Node>

    <Node name="CoinCollectNode" width={124} height={58} anchorY={0}>
      <EventComponent />
      <Node name="ItemName" width={124} height={62} y={31}>
        <Button clickEvents={[asks('CoinCollectClick')]} />
        <Picture of="kit/toast" width={124} height={62} scale={0.8} />
        <Picture name="collectIcon" of="coins" size={54} x={-36} y={2} />
        <Title name="Label" size={22} width={58} x={16} y={1} />
      </Node>
    </Node>

    <Node name="CollectTargetNode">
      <Node name="node" y={60}>
        <Node name="collectTargetIcon" />
      </Node>
    </Node>
  </>
)

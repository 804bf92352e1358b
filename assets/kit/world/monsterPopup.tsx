/*
 * Draws the map popup of a monster: picture, facts, drops, remaining time and an attack button
 * with its price. The caller makes the refs with `monsterParts`, gives them to its component and
 * passes both in here, where the refs are attached to the nodes. Taps on attack and share go back
 * to `WorldMapEnemyComponent`.
 */
import PropItem from '#/assets/ko_prefab/item/PropItem'
import { Label, Node, on, ref, Sprite } from '@/engine'
import { WorldMapEnemyComponent } from '@/features/world/popups/WorldMapEnemyComponent'
import { type AnyRef, Body, Chip, Inset, List, Name, Picture, PriceButton, Quiet, Value } from '..'
import { Fact, TileCard, TilePopup, TileTools } from '../tilePopup'

/**
 * Shared by the popup and the card so that the two agree. The pieces inside stand at fixed
 * offsets, such as 146 for the picture and -158 for the attack row, and do not follow a change of
 * this value.
 */
const HEIGHT = 440

/** What the popup's component binds. */
export const monsterParts = () => ({
  closeNode: ref(Node),
  nameLabel: ref(Label),
  levelLabel: ref(Label),
  powerLabel: ref(Label),
  posLabel: ref(Label),
  costLabel: ref(Label),
  timeLabel: ref(Label),
  descLabel: ref(Label),
  icon: ref(Sprite),
  resparent: ref(Node),
  resitem: PropItem,
  favoriteBtnNode: ref(Node),
})

/**
 * What differs between an ordinary monster's popup and a boss's; the rest of the layout is common
 * to both.
 */
interface Look {
  name: string
  /** The popup's component. */
  popup: unknown
  /**
   * The layout attaches the refs in it but does not use `resitem`, which is a prefab and not a
   * ref.
   */
  parts: ReturnType<typeof monsterParts>
  /** Text ids: of the button, and over the drops. */
  action: string
  /**
   * Without it no chip stands over the drops.
   */
  dropsCaption?: string
  /**
   * Reaches the attack button itself. It is separate from `parts`, so a popup that doesn't need
   * the button can leave it out.
   */
  attackRef?: AnyRef
  /** Stand on the card. */
  children?: unknown
}

/** The popup of an ordinary monster or a boss. */
export function MonsterPopup({ name, popup, parts, action, dropsCaption, attackRef, children }: Look): Node {
  // The list of drops is laid out at 560 by 130 and scaled by 0.75, so it takes 420 by 97.5 and
  // fits the inset of 432 by 104.
  return (
    <TilePopup name={name} popup={popup} closeRef={parts.closeNode} height={HEIGHT}>
      <TileCard height={HEIGHT}>
        <Inset width={108} height={108} x={-164} y={146}>
          <Picture ref={parts.icon} name="icon" width={96} height={96} />
        </Inset>
        <Quiet ref={parts.posLabel} size={18} width={128} x={-164} y={78} />
        <Name ref={parts.nameLabel} size={29} width={310} x={-92} y={166} align="left" />
        <Fact text="102214" valueRef={parts.levelLabel} x={-92} y={108} width={110} />
        <Fact text="102480" valueRef={parts.powerLabel} x={40} y={108} width={170} />
        <Body ref={parts.descLabel} size={20} smallest={16} width={432} height={54} y={36} />
        <Inset width={432} height={104} y={-50}>
          <List
            name="drops"
            contentRef={parts.resparent}
            across={true}
            gap={8}
            width={560}
            height={130}
            scale={0.75}
          />
          {dropsCaption && <Chip text={dropsCaption} top={-14} right={10} scale={0.9} />}
        </Inset>
        <Picture of="clock" size={36} x={-198} y={-158} />
        <Value ref={parts.timeLabel} size={24} width={130} x={-172} y={-158} align="left" />
        <PriceButton
          name="attack"
          ref={attackRef}
          text={action}
          color="red"
          icon="bolt"
          priceRef={parts.costLabel}
          x={96}
          y={-158}
          onClick={on(WorldMapEnemyComponent, 'onBtnClickAtack')}
        />
        {children}
        <TileTools
          onShare={on(WorldMapEnemyComponent, 'chatLinkShareClick')}
          favoriteRef={parts.favoriteBtnNode}
        />
      </TileCard>
    </TilePopup>
  )
}

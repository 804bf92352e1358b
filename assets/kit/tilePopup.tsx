// The parts of a popup that stands beside a tile of the world map. Its class extends `TilePopupUI`.
import { BlockInput, Node, on, type Ref } from '@/engine'
import { TilePopupUI } from '@/ui/worldMap/TilePopupUI'
import { type AnyRef, Box, type Holding } from './Box'
import { type ButtonColor, type Handler, IconButton } from './buttons'
import { Line } from './lines'
import { Picture, type PictureName } from './pictures'
import { Quiet, Value } from './texts'

export const CARD_WIDTH = 480
/** Covers the screen from wherever the popup stands, also while it is still small. */
const EVERYWHERE = 20_000

interface Root extends Holding {
  /** The popup's component. */
  popup: unknown
  /** Without it, a touch outside the popup leaves it open. */
  closeRef?: Ref<Node>
  /** At most 480, so that it fits above or below a tile in the middle of the screen. */
  height: number
}

/** The root. Its children are one `TileCard`, or several of which one shows. */
export const TilePopup = ({ name, popup, closeRef, height, children }: Root): Node => (
  <Node name={name} width={CARD_WIDTH} height={height} swallowsTouches={false}>
    {popup}
    {closeRef && (
      <Node ref={closeRef} name="closeNode" width={EVERYWHERE} height={EVERYWHERE} swallowsTouches={false} />
    )}
    {children}
    <Picture name="arrow" of="world/popup_arrow" anchorY={0.8} />
  </Node>
)

export const TileCard = ({ children, ...place }: Holding): Node => (
  <Picture name="card" width={CARD_WIDTH} {...place} of="kit/bubble">
    <BlockInput />
    {children}
  </Picture>
)

interface Tools {
  onShare: Handler
  /** False for a tile that can't be a favourite. */
  favorite?: boolean
  favoriteRef?: AnyRef
  /** Further keys, which stand first. */
  children?: unknown
}

/** The keys on the card's upper edge. */
export const TileTools = ({ onShare, favorite = true, favoriteRef, children }: Tools): Node => (
  <Line name="tools" anchorX={1} right={14} top={-30} height={56} gap={16}>
    {children}
    <IconButton name="share" icon="share" color="cream" onClick={onShare} />
    {favorite && (
      <IconButton
        name="favorite"
        ref={favoriteRef}
        icon="heart"
        color="cream"
        onClick={on(TilePopupUI, 'onFavoriteBtnClick')}
      />
    )}
  </Line>
)

interface Action extends Holding {
  icon: PictureName
  /** A text id. */
  text: string
  color?: ButtonColor
  onClick: Handler
}

/** A key with its caption below. A tap on the caption counts too. */
export const TileAction = ({ icon, text, color, onClick, width = 136, ...place }: Action): Node => (
  <Box width={width} height={108} {...place}>
    <IconButton icon={icon} color={color} size="l" y={17} onClick={onClick}>
      <Box name="touch" width={width} height={34} y={-55}>
        <BlockInput />
      </Box>
    </IconButton>
    <Value text={text} size={21} width={width} y={-38} />
  </Box>
)

interface Named extends Holding {
  /** A text id. */
  text: string
  valueRef: AnyRef
}

/** A value under its name; `x` is their left edge. */
export const Fact = ({ text, valueRef, width = 130, ...place }: Named): Node => (
  <Box {...place}>
    <Quiet text={text} size={19} width={width} align="left" y={13} />
    <Value ref={valueRef} size={24} width={width} align="left" y={-12} />
  </Box>
)

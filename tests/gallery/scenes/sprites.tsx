/*
 * Shows what a node and its sprite can do to a picture: scale, turn, mirror, tint, grey, fade,
 * stack, slice and tile. Nothing here has state or handlers; each row sets its variants side by
 * side so that they can be compared.
 */
import { Color, Node, prefab, SizeMode, Sprite, SpriteType } from '@/engine'
import { Board, Row } from '../look/Board'
import { button, coin, dip, face, key, paper, star, starryGround } from '../look/pictures'
import { Picture, Plate } from '../look/pieces'

/**
 * Some results hang on details. The coin with zIndex 1 lies over the star beside it, although the
 * star comes later in the tree. In the opacity row, the parent's 150 also fades the coin within it
 * but the tint stops at the star, and a parent at 0 hides its child altogether. SizeMode.Custom
 * lets the sprites take the size of their nodes, so the two faces, alike but for smoothing, are
 * both drawn at 110 by 110.
 */
export default prefab(() => (
  <Board title="Sprites">
    <Row caption="As drawn, larger, mirrored, turned, squeezed" height={110}>
      <Picture frame={key()} x={-220} />
      <Picture frame={key()} x={-110} scale={1.2} />
      <Picture frame={coin()} x={0} scaleX={-1} />
      <Picture frame={key()} x={110} angle={30} />
      <Picture frame={key()} x={220} scaleX={1.2} scaleY={0.6} />
    </Row>
    <Row caption="Tinted, grey, half seen, one over the other" height={90}>
      <Picture frame={star()} x={-230} color={Color.fromHex('8fe05a')} />
      <Picture frame={star()} x={-140} color={Color.fromHex('ff8a66')} />
      <Node x={-30}>
        <Sprite spriteFrame={coin()} gray={true} />
      </Node>
      <Picture frame={coin()} x={70} opacity={110} />
      <Picture frame={coin()} x={170} zIndex={1} />
      <Picture frame={star()} x={215} />
    </Row>
    <Row caption="Children take over the opacity, not the colour" height={90}>
      <Node x={-195} color={Color.fromHex('ff8a66')} opacity={150}>
        <Sprite spriteFrame={star()} />
        <Picture frame={coin()} x={80} />
      </Node>
      <Node x={20} opacity={0}>
        <Sprite spriteFrame={coin()} />
        <Picture frame={star()} x={80} />
      </Node>
    </Row>
    <Row caption="Sliced: the corners keep their size" height={120}>
      <Plate frame={button('blue')} x={-220} width={72} height={72} />
      <Plate frame={button('yellow')} x={-70} width={190} height={72} />
      <Plate frame={dip()} x={110} width={130} height={110} />
      <Plate frame={paper()} x={230} width={70} height={110} />
    </Row>
    <Row caption="Tiled; with smoothing and without" height={150}>
      <Node x={-130} width={290} height={150}>
        <Sprite spriteFrame={starryGround()} type={SpriteType.Tiled} sizeMode={SizeMode.Custom} />
      </Node>
      <Node x={90} width={110} height={110}>
        <Sprite spriteFrame={face({ pixelated: false })} sizeMode={SizeMode.Custom} />
      </Node>
      <Node x={215} width={110} height={110}>
        <Sprite spriteFrame={face({ pixelated: true })} sizeMode={SizeMode.Custom} />
      </Node>
    </Row>
  </Board>
))

/*
 * Shows one piece of scenery through masks of several shapes: plain, turned, nested and changing
 * in size. The mask takes its area from the node it sits on, so the samples differ in the size,
 * angle and type set there. In the last row a component on the same node changes the width, and
 * the visible part follows.
 */
import { Component, Mask, MaskType, Node, prefab, SizeMode, Sprite, SpriteType } from '@/engine'
import { Board, Row } from '../look/Board'
import { coin, key, starryGround } from '../look/pictures'
import { Picture } from '../look/pieces'

/** Opens and closes. */
class Shutter extends Component {
  private time = 0

  override update(dt: number) {
    this.time += dt
    // Swings between 20 and 520, so the width never reaches zero. A full swing takes about 3.1
    // seconds and starts from 270.
    this.node.width = 270 + 250 * Math.sin(this.time * 2)
  }
}

/** More than fits behind any of the masks. */
const Scenery = () => (
  <Node width={600} height={300}>
    <Sprite spriteFrame={starryGround()} type={SpriteType.Tiled} sizeMode={SizeMode.Custom} />
    <Picture frame={coin()} x={-66} scale={1.5} />
    <Picture frame={key()} x={40} scale={1.5} angle={-20} />
  </Node>
)

/**
 * The circle is an ellipse on a node with equal sides. Of the nested pair only the overlap is
 * seen: the inner ellipse reaches from -55 to 135, and the outer rectangle cuts it at 110.
 */
export default prefab(() => (
  <Board title="Masks">
    <Row caption="Rectangle, ellipse and circle" height={170}>
      <Node x={-190} width={160} height={120}>
        <Mask />
        <Scenery />
      </Node>
      <Node x={0} width={180} height={110}>
        <Mask type={MaskType.Ellipse} />
        <Scenery />
      </Node>
      <Node x={190} width={160} height={160}>
        <Mask type={MaskType.Ellipse} />
        <Scenery />
      </Node>
    </Row>
    <Row caption="Turned, and one within the other" height={190}>
      <Node x={-140} width={190} height={110} angle={20}>
        <Mask />
        <Scenery />
      </Node>
      <Node x={140} width={220} height={120}>
        <Mask />
        <Node x={40} width={190} height={190}>
          <Mask type={MaskType.Ellipse} />
          <Scenery />
        </Node>
      </Node>
    </Row>
    <Row caption="Resized as it runs" height={150}>
      <Node width={520} height={140}>
        <Mask />
        <Shutter />
        <Scenery />
      </Node>
    </Row>
  </Board>
))

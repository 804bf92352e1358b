import {
  Button,
  Component,
  HorizontalAlign,
  Label,
  Layout,
  LayoutType,
  Node,
  Overflow,
  on,
  SizeMode,
  Sprite,
  SpriteType,
  Widget,
} from '@/engine'
import { goTo } from '../scenes'
import { PLAIN } from './colors'
import { paper, sign, starryGround, title as titlePlate } from './pictures'

class WayHome extends Component {
  go() {
    void goTo('index')
  }
}

/** Leads back to the list of scenes. */
export const Home = (): Node => (
  <Node name="home" width={64} height={66}>
    <Widget top={24} left={14} />
    <Sprite spriteFrame={sign()} />
    <WayHome />
    <Button clickEvents={[on(WayHome, 'go')]} />
  </Node>
)

/** The ground of a scene: its name over a sheet of paper, on which its rows stand one below the other. */
export const Board = ({ title, children }: { title: string; children?: unknown }): Node => (
  <Node name="Canvas">
    <Widget left={0} right={0} top={0} bottom={0} />
    <Node name="ground">
      <Widget left={0} right={0} top={0} bottom={0} />
      <Sprite spriteFrame={starryGround()} type={SpriteType.Tiled} sizeMode={SizeMode.Custom} />
    </Node>
    <Node name="paper" width={604} anchorY={1}>
      <Widget top={62} />
      <Sprite spriteFrame={paper()} type={SpriteType.Sliced} sizeMode={SizeMode.Custom} />
      <Layout type={LayoutType.Vertical} paddingTop={58} paddingBottom={20} spacingY={10} fitHeight={true} />
      {children}
    </Node>
    <Node name="title" width={420} height={80}>
      <Widget top={24} />
      <Sprite spriteFrame={titlePlate()} type={SpriteType.Sliced} sizeMode={SizeMode.Custom} />
      <Node width={350} height={60} y={1}>
        <Label text={title} fontSize={42} overflow={Overflow.Fit} />
      </Node>
    </Node>
    <Home />
  </Node>
)

/** What it shows in a few words, and below them the thing itself; its middle is the origin. */
export const Row = ({
  caption,
  height = 130,
  children,
}: {
  caption: string
  height?: number
  children?: unknown
}): Node => (
  <Node name={caption} width={560} height={height + 34}>
    <Node y={height / 2 + 2} width={552} height={30} color={PLAIN}>
      <Label
        text={caption}
        fontFamily="body"
        fontSize={22}
        overflow={Overflow.Fit}
        horizontalAlign={HorizontalAlign.Left}
      />
    </Node>
    <Node name="stand" y={-17}>
      {children}
    </Node>
  </Node>
)

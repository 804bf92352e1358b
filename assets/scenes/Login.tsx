/*
 * Shows the title picture and hands GameStart the nodes it works with: the background sprite, the
 * title and the panel for a failed connection. That panel starts inactive, and its two buttons
 * call back into GameStart by method name.
 */
import { GameStart } from '@/boot/start/GameStart'
import {
  Button,
  Label,
  Node,
  Overflow,
  on,
  picture,
  prefab,
  ref,
  Scene,
  SizeMode,
  Sprite,
  SpriteType,
  Widget,
} from '@/engine'

const Choice = ({
  text,
  x,
  handler,
}: {
  /**
   * Serves as the node's name too, so a new wording also renames the node.
   */
  text: string
  /**
   * With centred nodes 210 wide, -120 and 120 leave a gap of 30 between the two buttons and keep
   * both inside the panel's width of 560.
   */
  x: number
  handler: 'clickNoNetRetry' | 'clickNoNetClose'
}): Node => (
  <Node name={text} x={x} y={-60} width={210} height={74}>
    <Sprite spriteFrame={picture('title/button')} type={SpriteType.Sliced} />
    <Button clickEvents={[on(GameStart, handler)]} />
    <Node y={5}>
      <Label text={text} fontSize={32} />
    </Node>
  </Node>
)

/** The first scene. Its texts stand here as they are: no language is loaded yet. */
export default prefab(() => {
  const bg = ref(Sprite)
  // Made before the tree, since GameStart takes them as props ahead of the nodes that fill them.
  const [title, noNet] = [ref(Node), ref(Node)]
  return (
    <Scene name="Login">
      <Node name="Canvas">
        <Widget left={0} right={0} top={0} bottom={0} />
        <GameStart bg={bg} title={title} noNetNode={noNet} />
        <Node name="bg" anchorY={0}>
          <Widget bottom={0} />
          <Sprite ref={bg} sizeMode={SizeMode.Raw} trim={false} />
        </Node>
        <Node ref={title} name="title">
          <Widget top={24} />
          <Node y={-100}>
            <Sprite spriteFrame={picture('title/key')} />
          </Node>
          <Node y={-232}>
            <Sprite spriteFrame={picture('title/name')} />
          </Node>
        </Node>
        <Node ref={noNet} name="noNet" active={false} zIndex={1} width={560} height={280}>
          <Sprite spriteFrame={picture('title/panel')} type={SpriteType.Sliced} />
          <Node y={50} width={470} height={110}>
            <Label text="NET CONNECT ERROR! PLEASE CHECK IT." fontSize={30} overflow={Overflow.Fit} />
          </Node>
          <Choice text="RETRY" x={-120} handler="clickNoNetRetry" />
          <Choice text="CLOSE" x={120} handler="clickNoNetClose" />
        </Node>
      </Node>
    </Scene>
  )
})

/*
 * Builds the start page of the gallery, a scrolling grid with one key for each scene name. The
 * list of names drives everything: it gives a key its caption, its colour and the argument of its
 * click handler, which then goes to that scene.
 */
import {
  Color,
  Component,
  Layout,
  LayoutType,
  Mask,
  Node,
  on,
  prefab,
  ref,
  ScrollView,
  SizeMode,
  Sprite,
  SpriteType,
  Widget,
} from '@/engine'
import { starryGround, title } from '../look/pictures'
import { Key, Line, Plate } from '../look/pieces'
import { goTo, sceneNames } from '../scenes'

class Index extends Component {
  open(_event: unknown, name: string) {
    // The click handler doesn't wait for the change of scene; void states that the result is
    // dropped on purpose.
    void goTo(name)
  }
}

/**
 * Turns 'batched-sprites' into 'Batched sprites'. The name must not be empty, since its first
 * letter is read without a check.
 */
const captionOf = (name: string) => name[0]!.toUpperCase() + name.slice(1).replaceAll('-', ' ')

export default prefab(() => {
  // The scrolled node hangs from its top edge, so it grows downwards as the grid fits its height.
  // Two keys fill a line, as 8 + 284 + 16 + 284 is 592 of 600. The colour test on place % 4 relies
  // on these two columns to give a chequered pattern.
  const list = ref(Node)
  return (
    <Node name="Canvas">
      <Widget left={0} right={0} top={0} bottom={0} />
      <Index />
      <Node>
        <Widget left={0} right={0} top={0} bottom={0} />
        <Sprite spriteFrame={starryGround()} type={SpriteType.Tiled} sizeMode={SizeMode.Custom} />
      </Node>
      <Node>
        <Widget left={20} right={20} top={130} bottom={0} />
        <ScrollView content={list} />
        <Node>
          <Widget left={0} right={0} top={0} bottom={0} />
          <Mask />
          <Node ref={list} anchorY={1} width={600}>
            <Layout
              type={LayoutType.Grid}
              spacingX={16}
              spacingY={18}
              paddingLeft={8}
              paddingTop={10}
              fitHeight={true}
            />
            {sceneNames.map((name, place) => (
              <Key
                name={name}
                text={captionOf(name)}
                width={284}
                paint={place % 4 === 0 || place % 4 === 3 ? 'blue' : 'green'}
                clickEvents={[on(Index, 'open', name)]}
              />
            ))}
          </Node>
        </Node>
      </Node>
      <Plate frame={title()} width={480} height={92}>
        <Widget top={24} />
        <Line text="Engine gallery" size={46} width={400} color={Color.WHITE} />
      </Plate>
    </Node>
  )
})

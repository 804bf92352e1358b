/*
 * Builds a dialog with a line of text above three rows, each with a picture, a title and a button.
 * GetMoreComponent gets the text and the nodes of the rows, and handles the clicks of the rows
 * that have a handler.
 */
import { Body, Column, Dialog, type Handler, type Holding, Picture, Row, TextButton } from '#/assets/kit'
import { Label, Node, on, prefab, ref } from '@/engine'
import { GetMoreComponent } from '@/ui/shortages/GetMoreComponent'

/**
 * A row without onClick gets a disabled button. The remaining properties go to Row ahead of its
 * fixed width and height, so a caller can't change those two.
 */
interface Way extends Holding {
  title: string
  button: string
  onClick?: Handler
}

/** The picture is the child "icon". */
const WayRow = ({ title, button, onClick, children, ...place }: Way): Node => (
  <Row {...place} title={title} width={506} height={100} room={162} pictureRef={ref(Node)}>
    {children}
    <TextButton
      text={button}
      width={140}
      right={12}
      y={3}
      color="blue"
      disabled={!onClick}
      onClick={onClick}
    />
  </Row>
)

export default prefab(() => {
  // The shop and workshop rows bring fixed pictures, while the world row's picture names no image
  // here.
  const [shop, world, workshop] = [ref(Node), ref(Node), ref(Node)]
  // Starts with text 112016; the component gets the label as desc.
  const words = ref(Label)
  return (
    <Dialog name="prefabGetMore" title="102057" height={430}>
      <GetMoreComponent
        desc={words}
        gotoShopNode={shop}
        gotoWorldResNode={world}
        gotoEnhanceNode={workshop}
      />
      <Body ref={words} text="112016" width={490} height={56} top={40} />
      <Column gap={12} y={-34} width={506}>
        <WayRow
          name="shop"
          ref={shop}
          title="112017"
          button="102362"
          onClick={on(GetMoreComponent, 'onGotoShopClick')}
        >
          <Picture of="crate" size={76} left={10} y={3} />
        </WayRow>
        <WayRow
          ref={world}
          title="112071"
          button="102362"
          onClick={on(GetMoreComponent, 'onGotoCollectClick')}
        >
          <Picture name="icon" width={52} height={60} left={22} y={4} />
        </WayRow>
        <WayRow ref={workshop} title="112019" button="112018">
          <Picture of="cogs" size={70} left={13} y={3} />
        </WayRow>
      </Column>
    </Dialog>
  )
})

/*
 * Builds a dialog that describes one item and offers four cards, two by two, with ways to get it.
 * Three cards use the plain button that Card draws, while the shop card brings a PriceButton as
 * its child. Clicks go to GetItemComponent, which also gets refs to the texts and nodes that
 * depend on the item.
 */
import {
  Body,
  Box,
  type ButtonColor,
  Chip,
  Dialog,
  type Handler,
  type Holding,
  Inset,
  Name,
  Picture,
  type PictureName,
  PriceButton,
  RedPoint,
  TextButton,
} from '#/assets/kit'
import PropItem from '#/assets/ko_prefab/item/PropItem'
import { Label, Node, on, prefab, RichText, ref } from '@/engine'
import { GetItemComponent } from '@/ui/shortages/GetItemComponent'

/**
 * Cards sit at x -129 and 129, so two of 248 leave a gap of 10 between them. Buttons are 28
 * narrower, which makes 220.
 */
const WIDTH = 248

/**
 * Without button the card draws none and onClick goes unused, which is how the shop card makes
 * room for its PriceButton. The remaining properties, such as ref, x and top, pass to the outer
 * Picture, but its of, width and height come after the spread and can't be overridden.
 */
interface Way extends Holding {
  title: string
  picture: PictureName
  button?: string
  color?: ButtonColor
  onClick?: Handler
}

/** One way to the item, as a card. */
const Card = ({ title, picture, button, color = 'blue', onClick, children, ...place }: Way): Node => (
  <Picture {...place} of="kit/row" width={WIDTH} height={212}>
    <Name text={title} size={23} width={WIDTH - 24} top={10} />
    <Picture of={picture} size={84} y={12} />
    {button && <TextButton text={button} width={WIDTH - 28} color={color} bottom={16} onClick={onClick} />}
    {children}
  </Picture>
)

export default prefab(() => {
  // The item box is empty here; the component gets it as ItemNode, together with the PropItem
  // prefab. Of the four cards, buy and search have refs, so the component can reach those two as
  // whole nodes.
  const [item, buy, search, boxes, point] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  // The boxCount label lies inside the boxes node, so hiding that node hides the number too.
  const [name, description, price, boxCount] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  const counts = ref(RichText)
  return (
    <Dialog name="prefabGetItem" title="102410" height={748}>
      <GetItemComponent
        nameLabel={name}
        descLabel={description}
        itemRichText={counts}
        ItemNode={item}
        PropItemPrefab={PropItem}
        buyBtn={buy}
        goldNumLabel={price}
        monsterSearchBtn={search}
        lblScienceBoxNum={boxCount}
        Boxnumnode={boxes}
        useBoxRed={point}
      />
      <Inset top={36} left={14} right={14} height={150}>
        <Box ref={item} x={-192} y={12} />
        <Box x={-192} y={-55}>
          <RichText ref={counts} fontSize={23} />
        </Box>
        <Name ref={name} width={368} left={128} top={12} align="left" />
        <Body ref={description} width={368} height={54} left={128} top={50} align="left" size={20} />
      </Inset>
      <Card ref={buy} title="get_item_shop" picture="gift" x={-129} top={200}>
        <PriceButton
          text="102075"
          icon="gold"
          priceRef={price}
          size="m"
          width={WIDTH - 28}
          bottom={16}
          onClick={on(GetItemComponent, 'buyBtnClick')}
        />
      </Card>
      <Card
        ref={search}
        title="get_item_monsters"
        picture="target"
        button="get_item_search"
        x={129}
        top={200}
        onClick={on(GetItemComponent, 'monsterSearchClick')}
      />
      <Card
        title="get_item_hammer"
        picture="hammer"
        button="get_item_rally"
        x={-129}
        top={426}
        onClick={on(GetItemComponent, 'onFightBossClick')}
      />
      <Card
        title="get_item_science"
        picture="chest3"
        button="102156"
        color="green"
        x={129}
        top={426}
        onClick={on(GetItemComponent, 'onUseClick')}
      >
        <Box ref={boxes} x={62} y={-8}>
          <Chip textRef={boxCount} x={0} y={0} />
        </Box>
        <RedPoint ref={point} />
      </Card>
    </Dialog>
  )
})

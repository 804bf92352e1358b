/*
 * Lays out the dialog for speeding up a march, with a progress bar, its time, and a column of
 * items to use or buy. The column starts empty: WorldMarchSpeedUp receives it as content along
 * with the row prefab, and each row has its own WorldMarchSpeedUpItem.
 */
import { Body, Box, Column, Dialog, Name, PriceButton, Progress, Row, TextButton, Value } from '#/assets/kit'
import Cell from '#/assets/ko_prefab/item/PropItem'
import { instantiate, Label, Node, on, ProgressBar, prefab, ref } from '@/engine'
import { WorldMarchSpeedUp } from '@/features/world/marches/panels/WorldMarchSpeedUp'
import { WorldMarchSpeedUpItem } from '@/features/world/marches/panels/WorldMarchSpeedUpItem'
import { PropItem } from '@/ui/items'

const WORDS = { x: -146, width: 226, align: 'left' } as const
/**
 * Both buttons of a row take this place, so no more than one should be active at a time. The buy
 * button writes size after the spread and so gets 'l' in place of 'm'; put before the spread, it
 * would be lost.
 */
const BUTTON = { x: 168, y: 2, width: 156, size: 'm' } as const

const row = prefab(() => {
  // The ref is typed with the PropItem class from '@/ui/items', while Cell is the prefab that gets
  // instantiated. The box around it carries the scale and place, which leaves the prefab itself
  // unchanged.
  const [cell, name, desc, price] = [ref(PropItem), ref(Label), ref(Label), ref(Label)]
  const [buy, use] = [ref(Node), ref(Node)]
  return (
    <Row width={516} height={124}>
      <WorldMarchSpeedUpItem
        cell={cell}
        itemName={name}
        descName={desc}
        priceText={price}
        btnBuy={buy}
        btnSpeedUp={use}
      />
      <Box ref={cell} scale={0.85} x={-200} y={2}>
        {instantiate(Cell)}
      </Box>
      <Name ref={name} {...WORDS} y={32} />
      <Body ref={desc} {...WORDS} size={20} smallest={16} height={56} y={-14} />
      <TextButton
        name="use"
        ref={use}
        text="102156"
        {...BUTTON}
        onClick={on(WorldMarchSpeedUpItem, 'onSpeedUpClick')}
      />
      <PriceButton
        name="buy"
        ref={buy}
        text="102211"
        icon="gold"
        priceRef={price}
        {...BUTTON}
        size="l"
        onClick={on(WorldMarchSpeedUpItem, 'onBuyClick')}
      />
    </Row>
  )
})

export default prefab(() => {
  const [bar, time, rows] = [ref(ProgressBar), ref(Label), ref(Node)]
  return (
    <Dialog name="WorldMarchSpeedUp" title="112064" icon="bolt" width={590} fit={true} gap={16}>
      <WorldMarchSpeedUp process={bar} timeText={time} content={rows} itemPrefabNode={row} />
      <Value text="112065" width={480} />
      <Progress ref={bar} textRef={time} color="blue" onPaper={true} width={480} />
      <Column ref={rows} width={516} />
    </Dialog>
  )
})

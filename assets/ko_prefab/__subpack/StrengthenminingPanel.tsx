/*
 * Lays out the recipe screen: a long list of recipes, a strip about exchanging, and a craft
 * button. Recipe is the pattern for a list entry and carries its own StrengthenminingItem, which
 * takes the taps on that entry. The strip and the craft button report to StrengthenminingPanel
 * instead.
 */
import { Body, Box, FILL, Inset, LongList, Picture, TextButton } from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { StrengthenminingItem } from '@/features/mining/recipes/StrengthenminingItem'
import { StrengthenminingPanel } from '@/features/mining/recipes/StrengthenminingPanel'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'

/**
 * The button covers the whole entry, and pressedScale 1 keeps the entry at full size while it is
 * held. The gold picture comes before the cells among the children, so it lies over the plain row
 * but under the items.
 */
function Recipe(): Node {
  // Four input cells, 91 apart: their left edges are at 14, 105, 196 and 287, and the last ends at
  // 371. The arrow starts at 540 - 112 - 40 = 388 and the result at 436, so a fifth input would
  // not fit.
  const inputs = [0, 1, 2, 3].map(() => ref(PropItem))
  const [result, selected] = [ref(PropItem), ref(Node)]
  return (
    <Picture name="recipe" of="kit/row" width={540} height={112}>
      <StrengthenminingItem formItems={inputs} toItem={result} selNode={selected} />
      <Button clickEvents={[on(StrengthenminingItem, 'ClickItem')]} pressedScale={1} />
      <Picture ref={selected} name="selected" of="kit/row_gold" {...FILL} />
      {inputs.map((cell, i) => (
        <Thing ref={cell} width={84} left={14 + 91 * i} y={3} />
      ))}
      <Picture of="next" size={40} right={112} y={3} />
      <Thing name="result" ref={result} width={90} right={14} y={3} />
    </Picture>
  )
}

export default prefab(() => {
  // Both boxes fill the same inset, so just one of them may be active at a time; request starts
  // inactive, and its label is the one passed as ingLabel. The inset reaches up to 102 + 84 = 186
  // from the bottom, and the list ends at 196, 10 above it.
  const [list, words, exchange, request] = [ref(EntryList), ref(Label), ref(Node), ref(Node)]
  return (
    <Box name="StrengthenminingPanel" {...FILL}>
      <StrengthenminingPanel list={list} ingLabel={words} btnexchange={exchange} btnexchangeing={request} />
      <LongList ref={list} width={552} top={14} bottom={196} empty="mining_no_recipes" emptyIcon="hammer">
        <Recipe />
      </LongList>
      <Inset left={14} right={14} bottom={102} height={84}>
        <Box ref={exchange} name="noRequest" {...FILL}>
          <Body
            text="mining_exchange_hint"
            size={21}
            smallest={16}
            width={310}
            height={68}
            left={18}
            align="left"
          />
          <TextButton
            name="exchange"
            text="mining_exchange"
            color="blue"
            width={170}
            right={12}
            onClick={on(StrengthenminingPanel, 'openexchangepanel')}
          />
        </Box>
        <Box ref={request} name="request" {...FILL} active={false}>
          <Body
            ref={words}
            color="name"
            size={21}
            smallest={16}
            width={310}
            height={68}
            left={18}
            align="left"
          />
          <TextButton
            name="cancel"
            text="102251"
            color="red"
            width={170}
            right={12}
            onClick={on(StrengthenminingPanel, 'cancelexchange')}
          />
        </Box>
      </Inset>
      <TextButton
        name="make"
        text="mining_craft"
        icon="hammer"
        size="l"
        width={300}
        bottom={14}
        onClick={on(StrengthenminingPanel, 'GetItem')}
      />
    </Box>
  )
})

/*
 * Shows an item's details in a tooltip: its cell, name, description and one action button. The
 * controller is built first and passed to Tooltip together with the card ref, so both work with
 * the same card node.
 */
import { Body, Box, Name, TextButton } from '#/assets/kit'
import { Tooltip } from '#/assets/kit/tooltip'
import Cell from '#/assets/ko_prefab/item/PropItem'
import { instantiate, Label, Node, on, prefab, ref } from '@/engine'
import { PropDetailPanel } from '@/features/bag/details/PropDetailPanel'
import { PropItem } from '@/ui/items'

const WORDS = 380

export default prefab(() => {
  const [card, cell, name, desc] = [ref(Node), ref(PropItem), ref(Label), ref(Label)]
  // The act ref is on the box around the button, so the button is shown or hidden with its box,
  // while its caption is reached separately through actText.
  const [act, actText] = [ref(Node), ref(Label)]
  const panel = (
    <PropDetailPanel
      card={card}
      cell={cell}
      nameLabel={name}
      descLabel={desc}
      button={act}
      buttonLabel={actText}
    />
  )
  return (
    <Tooltip name="PropDetailPanel" card={card} panel={panel}>
      <Box ref={cell} top={26} left={26} width={84} height={84}>
        <Box scale={0.85}>{instantiate(Cell)}</Box>
      </Box>
      <Name ref={name} size={27} width={WORDS} x={50} align="left" anchorX={0.5} />
      <Body ref={desc} size={21} width={WORDS} x={50} align="left" anchorX={0.5} />
      <Box ref={act} name="button" width={220} height={70}>
        <TextButton textRef={actText} width={220} y={-4} onClick={on(PropDetailPanel, 'doClick')} />
      </Box>
    </Tooltip>
  )
})

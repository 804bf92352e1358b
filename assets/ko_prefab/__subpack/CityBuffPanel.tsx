/*
 * Lays out the city buffs: a fixed row for the shield with its state and an open button, and below
 * it a scrolling list. The list has no rows here; CityBuffPanel gets its content node together
 * with a section heading and a buff row.
 */
import { Body, Box, Dialog, Inset, List, Ribbon, Row, TextButton, Value } from '#/assets/kit'
import { Label, Node, on, prefab, ref } from '@/engine'
import { CityBuffItemLabel } from '@/features/cityBuffs/CityBuffItemLabel'
import { CityBuffPanel } from '@/features/cityBuffs/CityBuffPanel'

/**
 * Shared by the shield row, headings and buff rows so their edges line up. The list is 8 wider.
 */
const WIDTH = 520

export default prefab(() => {
  // titleItem and buffItem stand outside the list and start switched off, so neither shows by
  // itself.
  const parts = {
    stateLabel: ref(Label),
    content: ref(Node),
    titleItem: ref(Node),
    buffItem: ref(Node),
  }
  // These belong to CityBuffItemLabel inside the buff row, not to the panel. Name and value start
  // 16 from either edge, and their widths of 388 and 96 just fit the 488 between.
  const [name, value] = [ref(Label), ref(Label)]
  return (
    <Dialog name="CityBuffPanel" title="102136" width={590} height={900}>
      <CityBuffPanel {...parts} />
      <Row
        name="shield"
        color="blue"
        picture="umbrella"
        title="102137"
        text="102138"
        textRef={parts.stateLabel}
        width={WIDTH}
        room={176}
        top={22}
      >
        <TextButton
          name="open"
          text="102139"
          width={160}
          right={12}
          y={2}
          onClick={on(CityBuffPanel, 'onOpenProtectClick')}
        />
      </Row>
      <List contentRef={parts.content} gap={5} width={WIDTH + 8} top={124} bottom={14} />
      <Box ref={parts.titleItem} name="section" width={WIDTH} height={60} active={false}>
        <Ribbon color="blue" width={340} />
      </Box>
      <Inset ref={parts.buffItem} name="buff" width={WIDTH} height={42} active={false}>
        <CityBuffItemLabel LabText={name} LabValue={value} />
        <Body name="name" ref={name} size={21} smallest={14} width={388} height={40} x={-244} align="left" />
        <Value name="value" ref={value} size={23} width={96} x={244} align="right" />
      </Inset>
    </Dialog>
  )
})

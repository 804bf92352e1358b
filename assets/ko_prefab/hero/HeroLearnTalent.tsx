/*
 * Builds the talent page for one hero, with the bust, shards and rerolls in the upper part and
 * four talent slots above two draw buttons in the lower part. HeroLearnTalent holds the lists of
 * slots and buttons, and Slot builds the row that belongs to each entry. Slot clicks go to the
 * page component with the slot's index, not to the TalentSlot in the row.
 */
import {
  Box,
  Column,
  FILL,
  type Holding,
  Line,
  Name,
  Paper,
  Picture,
  Ribbon,
  Row,
  Snug,
  TextButton,
} from '#/assets/kit'
import { BustWindow, Shard } from '#/assets/kit/hero/parts'
import { Rerolls, TalentLine } from '#/assets/kit/hero/talents'
import { Button, Label, Node, on, PriceTag, prefab, ref } from '@/engine'
import { HeroLearnTalent } from '@/features/heroes/talents/HeroLearnTalent'
import { TalentSlot } from '@/features/heroes/talents/TalentSlot'
import { TalentView } from '@/features/heroes/talents/TalentView'
import { Bust } from '@/features/heroes/widgets/Bust'
import { ShardPurse } from '@/features/heroes/widgets/ShardPurse'

/**
 * Height of the lower paper, which the picture above also depends on. The picture stops at 570 +
 * 22 = 592 from the bottom, leaving a strip of 22 into which the name ribbon hangs by 20.
 */
const LOWER = 570
/**
 * Shared by the row and its gold highlight, so the highlight covers the row exactly; the column
 * takes its width from here too.
 */
const ROW = { width: 546, height: 104 }

export default prefab(() => {
  const [name, bust, purse] = [ref(Label), ref(Bust), ref(ShardPurse)]
  // The positions carry meaning: a slot's position becomes its index and its click argument, and
  // button 0 draws once while button 1 draws ten times.
  const [slots, buttons] = [[0, 1, 2, 3].map(() => ref(TalentSlot)), [ref(Button), ref(Button)]]
  return (
    <Box name="HeroLearnTalent" {...FILL}>
      <HeroLearnTalent heroName={name} bust={bust} purse={purse} slots={slots} buttons={buttons} />
      <Picture of="image/hero/hero_bigbg_4" {...FILL} bottom={LOWER + 22}>
        <BustWindow ref={bust} {...FILL} bottom={4} size={0.7} lift={180} />
        <Shard ref={purse} counted={true} anchorX={0} left={14} top={14} />
        <Rerolls anchorX={0} left={20} top={80} />
        <Ribbon textRef={name} brass={true} width={340} bottom={-20} />
      </Picture>
      <Paper left={0} right={0} bottom={0} height={LOWER}>
        <Column top={18} width={ROW.width}>
          {slots.map((slot, i) => (
            <Slot ref={slot} index={i} />
          ))}
        </Column>
        <Line bottom={16} height={78} gap={12}>
          <TextButton
            name="once"
            ref={buttons[0]}
            text="heroTalent_011"
            size="l"
            width={266}
            onClick={on(HeroLearnTalent, 'comprehendOnce')}
          />
          <TextButton
            name="tenTimes"
            ref={buttons[1]}
            text="heroTalent_012"
            size="l"
            width={266}
            onClick={on(HeroLearnTalent, 'comprehendTenTimes')}
          />
        </Line>
      </Paper>
    </Box>
  )
})

/**
 * Builds one slot row. The index is sent as a string with both the row click and the reroll click,
 * so the third slot sends "2" and the handler has to convert it if it needs a number. ROW is
 * spread after the caller's placement, so a width or height passed in is overridden.
 */
function Slot({ index, ...place }: Holding & { index: number }): Node {
  // The talent line and the lock group occupy the same place in the row. Both are handed to
  // TalentSlot, along with the highlight, so that it can choose what shows. The price label also
  // carries a PriceTag.
  const [talent, price, lock, chosen, plus] = [ref(TalentView), ref(Label), ref(Node), ref(Node), ref(Node)]
  return (
    <Row name={`slot${index}`} {...place} {...ROW}>
      <TalentSlot talent={talent} lockNode={lock} selectNode={chosen} price={price} plusNode={plus} />
      <Button clickEvents={[on(HeroLearnTalent, 'itemClick', String(index))]} pressedScale={1} />
      <Picture ref={chosen} of="kit/row_gold" {...ROW} />
      <TalentLine ref={talent} x={-70} y={3}>
        <TextButton
          name="reroll"
          text="heroTalent_006"
          size="s"
          color="blue"
          x={266}
          onClick={on(HeroLearnTalent, 'exchangeBtnClick', String(index))}
        />
      </TalentLine>
      <Box ref={lock} y={3}>
        <Picture of="lock" size={60} x={-220} />
        <Name text="heroTalent_009" width={250} x={-170} align="left" />
        <Line anchorX={1} x={250} gap={6}>
          <Picture of="gold" size={44} />
          <Snug ref={price} size={28} width={90}>
            <PriceTag />
          </Snug>
          <Picture ref={plus} of="plus" size={32} />
        </Line>
      </Box>
    </Row>
  )
}

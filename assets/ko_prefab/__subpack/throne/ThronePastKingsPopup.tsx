/*
 * Shows past kings, the latest in a gold row above a list of the others. Both places use the same
 * King layout, so a change there affects the two. ThronePastKingsPopup gets the gold row and the
 * list as refs.
 */
import { Dialog, type Holding, LongList, Picture, Ribbon, Row, Title } from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Button, Label, type Node, on, prefab, ref } from '@/engine'
import { ThroneKingItem } from '@/features/throne/history/ThroneKingItem'
import { ThronePastKingsPopup } from '@/features/throne/history/ThronePastKingsPopup'
import { EntryList } from '@/ui/lists'
import { Avatar } from '@/ui/widgets/Avatar'

/**
 * The look is spread before the fixed props, so a caller can set place, colour, height and ref but
 * can't override the width of 520 or the indent.
 */
function King(look: Holding & { color?: 'gold' }): Node {
  const [index, name, time, head] = [ref(Label), ref(Label), ref(Label), ref(Avatar)]
  return (
    <Row name="king" {...look} width={520} titleRef={name} textRef={time} indent={176} room={12}>
      <ThroneKingItem LabIndex={index} LabName={name} LabTime={time} Icon={head} />
      <Button clickEvents={[on(ThroneKingItem, 'onItemClick')]} pressedScale={0.98} />
      <Picture of="crown" size={64} left={14} y={8} />
      <Title ref={index} size={28} width={64} left={14} y={-14} />
      <PlayerHead ref={head} width={72} left={90} y={3} />
    </Row>
  )
}

export default prefab(() => {
  // The gold row starts inactive and keeps its space: it ends at 72 + 112 = 184, and the list
  // starts at 194 either way.
  const [latest, list] = [ref(ThroneKingItem), ref(EntryList)]
  return (
    <Dialog
      name="ThronePastKingsPopup"
      title="kingdom_011"
      icon="order"
      color="violet"
      width={596}
      height={800}
    >
      <ThronePastKingsPopup KingItem={latest} list={list} />
      <King ref={latest} color="gold" top={72} height={112} active={false} />
      <Ribbon text="kingdom_078" color="violet" width={320} top={22} />
      <LongList ref={list} width={530} top={194} bottom={12} empty="kingdom_no_kings" emptyIcon="crown">
        <King />
      </LongList>
    </Dialog>
  )
})

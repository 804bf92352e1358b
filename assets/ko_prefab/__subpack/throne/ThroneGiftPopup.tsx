/*
 * Builds a dialog with a list of throne gifts. ThroneGiftPopup holds the list, and the row has a
 * component of its own for its labels, icon, rewards and two buttons.
 */
import { Column, Dialog, Line, LongList, Name, Picture, TextButton, Title } from '#/assets/kit'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { ThroneGiftCellComponent } from '@/features/throne/gifts/ThroneGiftCellComponent'
import { ThroneGiftPopup } from '@/features/throne/gifts/ThroneGiftPopup'
import { EntryList } from '@/ui/lists'

/**
 * The row is 520 wide with its middle at 0. The rewards are anchored by their left edge at -116,
 * which is 144 from the row's left and so in line with the name; they grow to the right from
 * there.
 */
function Gift(): Node {
  // These refs are made inside the function, so they belong to this row alone. The give button is
  // held as a node, so it can be hidden while the record button stays.
  const [name, left, icon, contents, give] = [ref(Label), ref(Label), ref(Sprite), ref(Node), ref(Node)]
  return (
    <Picture name="gift" of="kit/row" width={520} height={164}>
      <ThroneGiftCellComponent
        giftName={name}
        giftCnt={left}
        giftSpr={icon}
        rewardsContent={contents}
        BtnGive={give}
      />
      <Picture ref={icon} width={116} height={116} left={14} y={14} />
      <Title ref={left} size={26} width={116} left={14} y={-50} />
      <Name ref={name} width={360} left={144} y={54} align="left" />
      <Line ref={contents} anchorX={0} x={-116} y={-14} scale={0.86} />
      <Column x={156} y={-14} gap={6}>
        <TextButton
          ref={give}
          name="BtnGive"
          text="kingdom_041"
          size="s"
          width={176}
          onClick={on(ThroneGiftCellComponent, 'onAwardClick')}
        />
        <TextButton
          name="record"
          text="kingdom_043"
          color="blue"
          size="s"
          width={176}
          onClick={on(ThroneGiftCellComponent, 'onGiftRecordClick')}
        />
      </Column>
    </Picture>
  )
}

export default prefab(() => {
  const list = ref(EntryList)
  return (
    <Dialog name="ThroneGiftPopup" title="kingdom_034" icon="gift" color="violet" width={596} height={640}>
      <ThroneGiftPopup list={list} />
      <LongList ref={list} width={530} top={20} bottom={12}>
        <Gift />
      </LongList>
    </Dialog>
  )
})

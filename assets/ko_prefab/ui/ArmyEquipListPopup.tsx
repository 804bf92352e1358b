/*
 * Builds the dialog for choosing a piece to wear. The worn and the chosen piece stand side by side
 * above a list with four columns, whose cells are built by Part. ArmyEquipListPopup fills the list
 * and the cards and holds refs to the message for an empty list and to the two sets of buttons at
 * the bottom.
 */
import {
  Body,
  Box,
  Dialog,
  FILL,
  GoButton,
  Inset,
  Line,
  Locked,
  LongList,
  Name,
  Picture,
  Quiet,
  Selected,
  TextButton,
} from '#/assets/kit'
import { Piece, PieceCard } from '#/assets/kit/equipment'
import { Button, Node, on, prefab, ref } from '@/engine'
import { ArmyEquipItem } from '@/features/equipment/ArmyEquipItem'
import { ArmyEquipListPopup } from '@/features/equipment/popups/ArmyEquipListPopup'
import { PartCell } from '@/features/equipment/popups/PartCell'
import { KeyButton } from '@/ui/controls'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  // Four cells of 104 with three gaps of 14 take 458, which fits the list's width of 490; a fifth
  // column would not.
  const [current, chosen, list] = [ref(ArmyEquipItem), ref(ArmyEquipItem), ref(EntryList)]
  // The single install button and the pair share the bottom of the dialog, so they are meant as
  // alternatives. Install and replace both call onEquipOnClick, so that handler has to serve an
  // empty place as well as a taken one.
  const [both, install, none] = [ref(Node), ref(KeyButton), ref(Node)]
  return (
    <Dialog name="ArmyEquipListPopup" title="102274" width={590} height={860}>
      <ArmyEquipListPopup
        list={list}
        curEquip={current}
        replaceEquip={chosen}
        twoBtnNode={both}
        installBtn={install}
        noEquipNode={none}
      />
      <Line top={44} height={210} gap={40}>
        <PieceCard ref={current} heading="112013" />
        <PieceCard ref={chosen} heading="112014" />
      </Line>
      <Inset top={258} bottom={116} width={520}>
        <LongList ref={list} width={490} top={12} bottom={10} columns={4} gap={14}>
          <Part />
        </LongList>
        <Box name="none" ref={none} y={-70}>
          <Name text="112015" width={480} y={96} />
          <Quiet text="112016" width={480} y={56} />
          <Body text="112017" width={300} height={34} x={-90} y={2} />
          <GoButton
            name="shop"
            text="102362"
            size="s"
            x={160}
            y={2}
            onClick={on(ArmyEquipListPopup, 'onShopClick')}
          />
          <Body text="112019" width={300} height={34} x={-90} y={-58} />
          <Quiet text="112018" width={170} x={160} y={-58} />
        </Box>
      </Inset>
      <TextButton
        name="install"
        ref={install}
        text="100465"
        size="l"
        bottom={20}
        onClick={on(ArmyEquipListPopup, 'onEquipOnClick')}
      />
      <Line ref={both} bottom={20} height={78} gap={14}>
        <TextButton
          name="takeOff"
          text="102278"
          color="blue"
          size="l"
          onClick={on(ArmyEquipListPopup, 'onEquipOffClick')}
        />
        <TextButton
          name="replace"
          text="102277"
          size="l"
          onClick={on(ArmyEquipListPopup, 'onEquipOnClick')}
        />
      </Line>
    </Dialog>
  )
})

/**
 * Builds one list cell, which LongList takes as its child. The touch area is a box of its own, put
 * last and filling the cell, so a click reaches PartCell.onClick whichever marks are shown.
 */
function Part(): Node {
  // None of the three marks is set inactive here, so PartCell has to settle each of them for the
  // piece it shows.
  const [item, selected, taken, more] = [ref(ArmyEquipItem), ref(Node), ref(Node), ref(Node)]
  return (
    <Box name="part" width={104} height={104}>
      <PartCell item={item} selectNode={selected} cantUseNode={taken} getMoreNode={more} />
      <Piece ref={item} width={104}>
        <Locked ref={taken} />
        <Selected ref={selected} />
        <Picture name="getMore" ref={more} of="plus" size={44} y={16}>
          <Body text="112010" size={17} smallest={13} width={92} height={36} y={-42} />
        </Picture>
      </Piece>
      <Box name="touch" {...FILL}>
        <Button clickEvents={[on(PartCell, 'onClick')]} />
      </Box>
    </Box>
  )
}

/*
 * Lists the player's characters and an entry for a new one. The list starts empty, and
 * `ChooseServerPanel` gets its content node together with two inactive rows to use as patterns.
 */
import { Dialog, IconButton, List, Picture, Row, WaitSign } from '#/assets/kit'
import { CharacterRow } from '#/assets/kit/account'
import { Node, on, prefab, ref } from '@/engine'
import { ChooseServerPanel } from '@/features/account/servers/ChooseServerPanel'
import { UserServerItem } from '@/features/account/servers/UserServerItem'
import { KeyButton } from '@/ui/controls'

export default prefab(() => {
  // Both patterns must stay inactive and outside the list, or they would show up as rows
  // themselves.
  const p = { Content: ref(Node), myServerItem: ref(Node), newServerItem: ref(Node), waitSign: ref(Node) }
  // The tick and the delete button take the same place at the right of the row, and its `room` of
  // 90 has space for one. Pressing the row calls the panel, but pressing delete calls
  // `UserServerItem`.
  const parts = { currMark: ref(Node), BtnDelete: ref(Node) }
  return (
    <Dialog name="ChooseServerPanel" title="102102" icon="cap" height={540}>
      <ChooseServerPanel {...p} />
      <List name="rows" contentRef={p.Content} width={510} height={420} />
      <WaitSign ref={p.waitSign} />
      <CharacterRow
        ref={p.myServerItem}
        active={false}
        room={90}
        parts={parts}
        onClick={on(ChooseServerPanel, 'onServerItemClick')}
      >
        <Picture name="currMark" ref={parts.currMark} of="check" size={54} right={22} y={3} />
        <IconButton
          name="delete"
          ref={parts.BtnDelete}
          icon="bin"
          color="red"
          right={20}
          y={3}
          onClick={on(UserServerItem, 'onDeletePlayerClick')}
        />
      </CharacterRow>
      <Row
        name="newCharacter"
        ref={p.newServerItem}
        active={false}
        color="own"
        picture="plus"
        title="102245"
        text="character_new_hint"
        indent={116}
        room={20}
        width={500}
        height={120}
      >
        <KeyButton clickEvents={[on(ChooseServerPanel, 'onChangeServerClick')]} />
      </Row>
    </Dialog>
  )
})

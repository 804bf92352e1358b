/*
 * Builds the favourites screen: three tabs over one list, a bar with two bulk actions and a manage
 * button. The tabs share a single EntryList and each calls its own handler, so a change of tab
 * means new contents for the same list, not another list. Clicks inside a row go to
 * FavoriteListCell, those on the tabs and lower buttons to FavoriteListPopup.
 */
import { Box, Checkbox, LongList, Name, Quiet, Row, Screen, Tab, Tabs, TextButton, Value } from '#/assets/kit'
import { Preview } from '#/assets/kit/hud/Preview'
import { Button, Label, Node, on, prefab, ref, Sprite, Toggle } from '@/engine'
import { FavoriteListCell } from '@/features/world/favorites/FavoriteListCell'
import { FavoriteListPopup, LIST_FOOT } from '@/features/world/favorites/FavoriteListPopup'
import { KeyButton } from '@/ui/controls'
import { EntryList } from '@/ui/lists/EntryList'

/**
 * A row has two click targets: the button on the row itself calls onClick, and the checkbox calls
 * onSelectBtnClick. The pressed scale of 1 keeps the row at its full size under the finger.
 */
function Cell() {
  const [name, level, place] = [ref(Label), ref(Label), ref(Label)]
  // The picture, name and place sit inside the info box, so moving that node takes all three
  // along, while level and checkbox stay where they are. The checkbox at x -234 falls within the
  // picture, which is 68 wide around -222, so the two need info to shift when both show.
  const [icon, info, tick] = [ref(Sprite), ref(Node), ref(Toggle)]
  return (
    <Row name="favorite">
      <FavoriteListCell
        nameLabel={name}
        icon={icon}
        levelLabel={level}
        posLabel={place}
        infoNode={info}
        selectToggle={tick}
      />
      <Button clickEvents={[on(FavoriteListCell, 'onClick')]} pressedScale={1} />
      <Box ref={info} name="info" y={3}>
        <Preview ref={icon} size={68} x={-222} />
        <Name ref={name} width={280} x={-174} y={15} align="left" />
        <Quiet ref={place} width={280} x={-174} y={-15} align="left" />
      </Box>
      <Value ref={level} width={86} x={252} y={3} align="right" />
      <Checkbox ref={tick} x={-234} y={3} onChange={on(FavoriteListCell, 'onSelectBtnClick')} />
    </Row>
  )
}

export default prefab(() => {
  // The gap below the list and the height of the bar both come from LIST_FOOT in the component's
  // module, so layout and behaviour work from the same numbers.
  const [list, bar] = [ref(EntryList), ref(Node)]
  // Handed over as an array without names, so the order select all, then delete, is part of the
  // contract.
  const [all, remove] = [ref(KeyButton), ref(KeyButton)]
  return (
    <Screen name="FavoriteListPopup" title="102358" icon="heart">
      <FavoriteListPopup list={list} bottomNode={bar} manageBtns={[all, remove]} />
      <Tabs
        top={0}
        bottom={84}
        tabs={[
          <Tab
            name="usual"
            text="102355"
            icon="pin"
            on={true}
            onSelect={on(FavoriteListPopup, 'onDefaultTabClick')}
          />,
          <Tab
            name="friends"
            text="102356"
            icon="friends"
            onSelect={on(FavoriteListPopup, 'onFriendTabClick')}
          />,
          <Tab
            name="enemies"
            text="102357"
            icon="target"
            onSelect={on(FavoriteListPopup, 'onEnemyTabClick')}
          />,
        ]}
      >
        <LongList
          ref={list}
          top={12}
          bottom={LIST_FOOT.usual}
          width={556}
          empty="favorite_none"
          emptyIcon="heart"
        >
          <Cell />
        </LongList>
        <Box ref={bar} name="manageBar" bottom={0} height={LIST_FOOT.managing}>
          <TextButton
            name="selectAll"
            ref={all}
            text="102360"
            color="blue"
            width={240}
            x={-132}
            onClick={on(FavoriteListPopup, 'onSelectAllBtnClick')}
          />
          <TextButton
            name="delete"
            ref={remove}
            text="102181"
            color="red"
            width={240}
            x={132}
            onClick={on(FavoriteListPopup, 'onDeleteBtnClick')}
          />
        </Box>
      </Tabs>
      <TextButton
        name="manage"
        text="favorite_manage"
        icon="pencil"
        color="blue"
        width={260}
        bottom={8}
        onClick={on(FavoriteListPopup, 'onManageBtnClick')}
      />
    </Screen>
  )
})

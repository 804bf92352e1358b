/*
 * Lays out the screen for joining or creating an alliance. Two tabs call the popup component,
 * which holds refs to both views and can switch them; the join view starts visible and the create
 * view starts inactive and empty. The join view has a search box, a list and a waiting sign.
 * JoinCell builds the list's row, which has its own refs and sends its taps to AllianceJoinCell
 * instead of the popup.
 */
import {
  Body,
  Box,
  FILL,
  IconButton,
  Input,
  LongList,
  Name,
  Picture,
  Quiet,
  Screen,
  Tab,
  Tabs,
  TextButton,
  WaitSign,
} from '#/assets/kit'
import { AllianceBadge } from '#/assets/kit/allianceBadge'
import { Button, EditBox, Label, Node, on, prefab, ref, Sprite, Toggle } from '@/engine'
import { AllianceJoinCell } from '@/features/alliance/joining/AllianceJoinCell'
import { AllianceJoinPopup } from '@/features/alliance/joining/AllianceJoinPopup'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  // The object is spread into AllianceJoinPopup, so its keys must stay equal to that component's
  // props, including the spelling of searchEdixBox.
  const parts = {
    joinViewNode: ref(Node),
    createViewNode: ref(Node),
    waitingNode: ref(Node),
    list: ref(EntryList),
    searchEdixBox: ref(EditBox),
    joinToggle: ref(Toggle),
  }
  // A function and not a constant, so that the input's return key and the search button each get a
  // handler of their own for the same method.
  const search = () => on(AllianceJoinPopup, 'onSearchBtnClick')
  // The join tab is built switched on, which agrees with createView starting inactive; change both
  // together if the screen should open on the other tab. Only the join tab has a ref, so the popup
  // gets no direct hold on the create tab.
  const tabs = [
    <Tab
      name="joinTab"
      ref={parts.joinToggle}
      text="102601"
      icon="friends"
      on={true}
      onSelect={on(AllianceJoinPopup, 'onJoinTabClick')}
    />,
    <Tab name="createTab" text="102613" icon="flag" onSelect={on(AllianceJoinPopup, 'onCreateTabClick')} />,
  ]
  return (
    <Screen name="AllianceJoinPopup" title="102612" icon="shield">
      <AllianceJoinPopup {...parts} />
      <Tabs {...FILL} tabs={tabs}>
        <Box name="joinView" ref={parts.joinViewNode} top={0} bottom={0} width={578}>
          <Quiet text="102615" width={500} left={24} top={12} align="left" />
          <Input
            name="searchBox"
            ref={parts.searchEdixBox}
            hint="102177"
            most={20}
            width={464}
            left={16}
            top={42}
            onReturn={search()}
          />
          <IconButton name="search" icon="search" right={18} top={42} onClick={search()} />
          <LongList ref={parts.list} top={110} bottom={10} empty="102624" emptyIcon="search">
            <JoinCell />
          </LongList>
          <WaitSign ref={parts.waitingNode} />
        </Box>
        <Box name="createView" ref={parts.createViewNode} {...FILL} active={false} />
      </Tabs>
    </Screen>
  )
})

/**
 * The left 390 of the row's 536 is one large button that opens the alliance's details, and the
 * badge lies inside it. The texts are siblings of that box, placed over it.
 */
function JoinCell(): Node {
  // The keys are the props of AllianceJoinCell. Its last three are whole buttons of which one fits
  // the state of the row: join, apply or already applied.
  const parts = {
    nameLabel: ref(Label),
    icon: ref(Sprite),
    powerLabel: ref(Label),
    numLabel: ref(Label),
    levelLimitLabel: ref(Label),
    areaLimitLabel: ref(Label),
    joinBtn: ref(Node),
    applyBtn: ref(Node),
    hasApplyBtn: ref(Node),
  }
  // Shared by the four small facts, which sit in two columns. Their widths are cut to fit: power
  // ends at 106 + 132 = 238, before the member count at 244, and the count ends at 394, just
  // before the buttons begin.
  const line = { size: 19, smallest: 14, height: 26, align: 'left' } as const
  // Puts the three buttons on one spot, so they must not be shown together. With width 126 and
  // right 12 in a row of 536, the left edge is at 398, clear of the 390 wide info area, so the two
  // tap areas do not overlap.
  const button = { size: 's', width: 126, right: 12, y: -10 } as const
  return (
    <Picture name="alliance" of="kit/row" width={536} height={130}>
      <AllianceJoinCell {...parts} />
      <Box name="info" left={0} width={390} height={130}>
        <Button clickEvents={[on(AllianceJoinCell, 'onInfoBtnClick')]} pressedScale={0.98} />
        <AllianceBadge ref={parts.icon} size={92} left={8} y={4}>
          <Picture of="info" size={30} x={28} y={-32} />
        </AllianceBadge>
      </Box>
      <Name ref={parts.nameLabel} width={416} left={106} y={38} align="left" />
      <Body ref={parts.powerLabel} {...line} width={132} left={106} y={4} />
      <Body ref={parts.numLabel} {...line} width={150} left={244} y={4} />
      <Picture of="experience" size={26} left={104} y={-28} />
      <Body ref={parts.levelLimitLabel} {...line} color="quiet" width={98} left={134} y={-28} />
      <Picture of="pin" size={26} left={234} y={-28} />
      <Body ref={parts.areaLimitLabel} {...line} color="quiet" width={126} left={262} y={-28} />
      <TextButton
        name="join"
        ref={parts.joinBtn}
        text="102617"
        {...button}
        onClick={on(AllianceJoinCell, 'onJoinBtnClick')}
      />
      <TextButton
        name="apply"
        ref={parts.applyBtn}
        text="102616"
        color="blue"
        {...button}
        onClick={on(AllianceJoinCell, 'onApplyBtnClick')}
      />
      <TextButton name="applied" ref={parts.hasApplyBtn} text="102618" disabled={true} {...button} />
    </Picture>
  )
}

/*
 * Builds the mailbox: four tabs over one shared list, with buttons to delete or read everything.
 * The tabs, their toggles and their red points are all made from TABS, and MailPanel gets the last
 * two as arrays. Choosing a tab calls ToggleCheck, which then has to fill the same list with
 * another kind of mail. A tap on a row goes to its MailItem instead.
 */
import {
  Body,
  Box,
  Column,
  FILL,
  LongList,
  Name,
  Picture,
  type PictureName,
  Quiet,
  RedPoint,
  Screen,
  Tab,
  Tabs,
  TextButton,
} from '#/assets/kit'
import { Button, Label, Node, on, prefab, ref, Sprite, Toggle } from '@/engine'
import { MailItem } from '@/features/mail/mailbox/MailItem'
import { MailPanel } from '@/features/mail/mailbox/MailPanel'
import { KeyButton } from '@/ui/controls'
import { EntryList } from '@/ui/lists'

/** In the order of `MailPanel.maiTypes`. */
const TABS: [text: string, icon: PictureName][] = [
  ['102295', 'tasks'],
  ['102296', 'tank'],
  ['100518', 'shield'],
  ['102297', 'heart'],
]

export default prefab(() => {
  const [list, deleteAll, readAll] = [ref(EntryList), ref(KeyButton), ref(KeyButton)]
  // One ref for each entry of TABS, so index i means the same tab here, in marks and in maiTypes.
  // A tab added or moved in one place must be added or moved in the other.
  const toggles = TABS.map(() => ref(Toggle))
  const marks = TABS.map(() => ref(Node))
  // The first tab starts on. No tab has a handler of its own; the Tabs element carries one for all
  // four.
  const tabs = TABS.map(([text, icon], i) => (
    <Tab ref={toggles[i]} text={text} icon={icon} on={i === 0}>
      <RedPoint ref={marks[i]} top={2} right={2} />
    </Tab>
  ))
  return (
    <Screen name="MailPanel" title="102294" icon="mail">
      <MailPanel toggles={toggles} redPoints={marks} list={list} delAllBtn={deleteAll} readAllBtn={readAll} />
      <Tabs {...FILL} bottom={108} tabs={tabs} onSelect={on(MailPanel, 'ToggleCheck')}>
        <LongList ref={list} width={564} top={12} bottom={10} gap={8} empty="102300" emptyIcon="mailOpen">
          {mailRow()}
        </LongList>
      </Tabs>
      <TextButton
        name="deleteAll"
        ref={deleteAll}
        text="102301"
        color="red"
        size="s"
        width={170}
        x={-196}
        bottom={28}
        onClick={on(MailPanel, 'DelAll')}
      />
      <TextButton
        name="readAll"
        ref={readAll}
        text="102302"
        icon="gift"
        size="l"
        width={360}
        x={98}
        bottom={14}
        onClick={on(MailPanel, 'ReadAll')}
      />
    </Screen>
  )
})

/**
 * The read and unread backgrounds have the same size and place, so MailItem has to show one and
 * hide the other. The red point is a child of the unread one and so comes and goes with it.
 */
function mailRow(): Node {
  const [unread, read, gift, icon] = [ref(Node), ref(Node), ref(Node), ref(Sprite)]
  // The preview has 20 as both its size and its smallest size, so a long one cannot shrink to fit
  // its box of 346 by 28.
  const [title, subtitle, time] = [ref(Label), ref(Label), ref(Label)]
  return (
    <Box name="mailItem" width={540} height={112}>
      <MailItem
        weiduNode={unread}
        yiduNode={read}
        rewardNode={gift}
        icon={icon}
        tittle={title}
        tittle2={subtitle}
        time={time}
      />
      <Button clickEvents={[on(MailItem, 'ClickItem')]} pressedScale={0.98} />
      <Picture name="read" ref={read} of="kit/row_read" width={540} height={112} />
      <Picture name="unread" ref={unread} of="kit/row" width={540} height={112}>
        <RedPoint x={-260} y={44} />
      </Picture>
      <Picture ref={icon} width={80} height={80} x={-212} y={3} />
      <Column x={-158} y={2} gap={4}>
        <Name name="subject" ref={title} size={27} width={280} align="left" />
        <Body name="preview" ref={subtitle} size={20} smallest={20} width={346} height={28} align="left" />
      </Column>
      <Quiet ref={time} size={18} x={256} y={22} width={136} align="right" />
      <Picture name="gift" ref={gift} of="gift" size={52} x={228} y={-16} />
    </Box>
  )
}

/*
 * Builds the mail page for collected goods: a title, a list of hauls and a pager with a delete
 * button. The pager refs go to the frame, which lays the pager out, and to MailCollectionPanel,
 * which works it.
 */
import { IconButton, Line, LongList, Name, Picture, Quiet, RedPoint } from '#/assets/kit'
import { ABOVE_PAGER, Delete, MailFrame, pagerRefs } from '#/assets/kit/mail/frame'
import cell from '#/assets/ko_prefab/item/PropItem'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { MailCollectionItem } from '@/features/mail/folded/MailCollectionItem'
import { MailCollectionPanel } from '@/features/mail/folded/MailCollectionPanel'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  const [pager, list] = [pagerRefs(), ref(EntryList)]
  // Made ahead and passed as a prop, so MailFrame decides where the component goes.
  const panel = <MailCollectionPanel {...pager} list={list} />
  return (
    <MailFrame
      name="MailCollectionPanel"
      title="102294"
      panel={panel}
      pager={pager}
      buttons={[<Delete width={240} />]}
    >
      <Name text="102051" size={30} width={500} top={14} />
      <LongList ref={list} {...ABOVE_PAGER} top={58} gap={6} empty="102300" emptyIcon="pickaxe">
        {haulRow()}
      </LongList>
    </MailFrame>
  )
})

/**
 * Can be called above its declaration because function declarations are hoisted.
 */
function haulRow(): Node {
  // cells begins as an empty line, and the component gets the PropItem prefab to fill it with. Its
  // left anchor keeps the first cell in place however many follow. The goto button has its own
  // handler, apart from the one for the row.
  const [title, time, cells, unread, go] = [ref(Label), ref(Label), ref(Node), ref(Node), ref(Node)]
  return (
    <Picture name="haul" of="kit/row" width={540} height={142}>
      <MailCollectionItem
        titleLabel={title}
        timeLabel={time}
        content={cells}
        unReadTip={unread}
        goBtn={go}
        propItem={cell}
      />
      <Button clickEvents={[on(MailCollectionItem, 'onClick')]} pressedScale={1} />
      <Name ref={title} size={23} x={-238} y={45} width={430} align="left" />
      <Line ref={cells} anchorX={0} x={-250} y={-16} scale={0.72} gap={8} />
      <Quiet ref={time} x={254} y={-40} size={18} width={140} align="right" />
      <IconButton
        name="goto"
        ref={go}
        icon="pin"
        x={228}
        y={30}
        onClick={on(MailCollectionItem, 'onClickSkip')}
      />
      <RedPoint ref={unread} x={-260} y={60} />
    </Picture>
  )
}

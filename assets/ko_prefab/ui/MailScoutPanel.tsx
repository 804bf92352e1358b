/*
 * Builds the mail page for scouting: a list of reports above a pager, with a delete button.
 * MailScoutPanel works the list and pager, and each row belongs to a MailScoutItem. A tap on the
 * row calls onClick, while the place link in it has its own handler that leads to the world map.
 */
import { Head, LongList, Name, Picture, Quiet, RedPoint, Value } from '#/assets/kit'
import { ABOVE_PAGER, Delete, MailFrame, pagerRefs } from '#/assets/kit/mail/frame'
import { PlaceLink } from '#/assets/kit/places'
import { Button, Color, Label, Node, on, prefab, RichText, ref, Sprite } from '@/engine'
import { MailScoutItem } from '@/features/mail/folded/MailScoutItem'
import { MailScoutPanel } from '@/features/mail/folded/MailScoutPanel'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  // The pager refs must reach both the panel and the frame, or the panel would work a pager that
  // is not on the page.
  const [pager, list] = [pagerRefs(), ref(EntryList)]
  const panel = <MailScoutPanel {...pager} list={list} />
  return (
    <MailFrame
      name="MailScoutPanel"
      title="107270"
      icon="binoculars"
      panel={panel}
      pager={pager}
      buttons={[<Delete width={240} />]}
    >
      <LongList ref={list} {...ABOVE_PAGER} gap={7} empty="102300" emptyIcon="binoculars">
        {scoutRow()}
      </LongList>
    </MailFrame>
  )
})

function scoutRow(): Node {
  // The keys are the prop names of MailScoutItem, since the object is spread into it; renaming one
  // here cuts the component off from that label.
  const labels = {
    titleLabel: ref(Label),
    timeLabel: ref(Label),
    lvLabel: ref(Label),
    playerName: ref(Label),
  }
  // Spread in the same way. scouting and scouted lie at the same point, x 220 and y -18, so the
  // item must show just one of them.
  const marks = { unReadTip: ref(Node), scouting: ref(Node), scouted: ref(Node) }
  const [place, head] = [ref(RichText), ref(Sprite)]
  return (
    <Picture name="scoutItem" of="kit/row" width={540} height={166}>
      <MailScoutItem {...labels} {...marks} weizhi={place} playerIcon={head} />
      <Button clickEvents={[on(MailScoutItem, 'onClick')]} pressedScale={0.98} />
      <Name name="subject" ref={labels.titleLabel} x={-238} y={56} width={330} align="left" />
      <Quiet ref={labels.timeLabel} x={252} y={56} size={18} width={150} align="right" />
      <Picture of="kit/divider" width={508} height={4} y={34} />
      <Head pictureRef={head} width={84} x={-208} y={-19} />
      <Value ref={labels.playerName} color={Color.BLACK} x={-152} y={4} width={230} align="left" />
      <Quiet ref={labels.lvLabel} x={176} y={4} width={90} align="right" />
      <PlaceLink
        ref={place}
        x={-152}
        y={-38}
        width={320}
        onClick={on(MailScoutItem, 'SkipToEnemyWorldPoint')}
      />
      <Picture ref={marks.scouting} of="binoculars" size={66} x={220} y={-18} />
      <Picture ref={marks.scouted} of="bell" size={62} x={220} y={-18} />
      <RedPoint ref={marks.unReadTip} x={-260} y={72} />
    </Picture>
  )
}

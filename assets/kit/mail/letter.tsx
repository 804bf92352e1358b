/*
 * Lays out a mail of written text as one scrolling card: head, subject and time, then the text,
 * then whatever the caller adds. The object from `letterRefs` goes in as `refs`; `Letter` attaches
 * the card's refs and `MailFrame` those of the pager. There is no replay here, so three wider
 * buttons fill the row: 3 × 184 + 2 × 6 = 564.
 */
import { Label, Node, ref, ScrollView } from '@/engine'
import { Body, Box, Head, List, Name, Quiet } from '..'
import { Card, Divider, INNER } from './cards'
import { ABOVE_PAGER, Delete, Keep, MailFrame, pagerRefs, Share } from './frame'

/** The fields of a `LetterPanel`. */
export const letterRefs = () => ({
  ...pagerRefs(),
  favBtn: ref(Node),
  scrollview: ref(ScrollView),
  tittleLabel: ref(Label),
  timeLabel: ref(Label),
  contentLabel: ref(Label),
})

/**
 * Takes no title: `Letter` sets the same one for every written mail, after the spread.
 */
interface Written {
  name: string
  panel: unknown
  refs: ReturnType<typeof letterRefs>
  /** What stands below the text. */
  children: unknown
}

/** The screen of a written mail. */
export const Letter = ({ refs, children, ...frame }: Written): Node => (
  <MailFrame
    {...frame}
    title="102294"
    pager={refs}
    buttons={[<Share width={184} />, <Keep ref={refs.favBtn} width={184} />, <Delete width={184} />]}
  >
    <List ref={refs.scrollview} {...ABOVE_PAGER}>
      <Card gap={14}>
        <Box name="header" width={INNER} height={78}>
          <Head of="headpic/admiral" width={74} left={0} />
          <Name name="subject" ref={refs.tittleLabel} size={30} left={88} y={16} width={420} align="left" />
          <Quiet ref={refs.timeLabel} left={88} y={-20} width={420} align="left" />
        </Box>
        <Divider />
        <Body name="text" ref={refs.contentLabel} size={24} width={INNER - 12} align="left" anchorX={0.5} />
        {children}
      </Card>
    </List>
  </MailFrame>
)

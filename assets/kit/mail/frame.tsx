// The screen around one mail: title, paper, pager and the row of buttons.
import { Label, Node, on, QuickTaps, type Ref, ref } from '@/engine'
import { MailDetailPanel } from '@/features/mail/detail/MailDetailPanel'
import type { AnyRef, ButtonColor, Handler, Holding, PictureName } from '..'
import { Box, Line, Paper, Screen, SignButton, TextButton, Value } from '..'

/** The width of all that stands on the paper. */
export const WIDE = 544
/** A list that fills the paper above the pager, with room for the outlines of its rows. */
export const ABOVE_PAGER = { top: 14, bottom: 78, width: WIDE + 20 }

/**
 * A function and not a constant, so that every call makes a new set of refs. `legacyRefs` and
 * `letterRefs` spread it into theirs, which is why their whole object can be handed over as
 * `pager`.
 */
export const pagerRefs = () => ({ preBtn: ref(Node), nextBtn: ref(Node), pageIndexLabel: ref(Label) })

interface Framed {
  name: string
  title: string
  titleRef?: AnyRef
  icon?: PictureName
  /** The panel's component. */
  panel: unknown
  pager: ReturnType<typeof pagerRefs>
  buttons: readonly Node[]
  children: unknown
}

/**
 * Places the panel's component, the pager and the buttons; what it doesn't take out itself, such
 * as `title` and `titleRef`, goes on to `Screen`. The paper ends 96 above the lower edge because
 * the button row reaches up to 16 + 62 = 78, which leaves 18 between them.
 */
export const MailFrame = ({ panel, pager, buttons, icon = 'mail', children, ...screen }: Framed): Node => (
  <Screen {...screen} icon={icon} onClose={on(MailDetailPanel, 'CloseUI')}>
    {panel}
    <Paper top={0} left={0} right={0} bottom={96}>
      <Box name="pager" bottom={12} width={320} height={60}>
        <QuickTaps chain="mails" />
        <SignButton
          name="previous"
          sign="back"
          ref={pager.preBtn}
          x={-120}
          scale={0.85}
          onClick={on(MailDetailPanel, 'PreClick')}
        />
        <Value name="page" ref={pager.pageIndexLabel} width={150} />
        <SignButton
          sign="next"
          ref={pager.nextBtn}
          x={120}
          scale={0.85}
          onClick={on(MailDetailPanel, 'NextClick')}
        />
      </Box>
      {children}
    </Paper>
    <Line name="buttons" bottom={16} height={62} gap={6}>
      {buttons}
    </Line>
  </Screen>
)

interface Key extends Holding {
  ref?: Ref<Node>
  onClick?: Handler
}

/**
 * Makes a component with a fixed text and colour. `usual` steps in only when `onClick` is
 * undefined. Four keys of the default width take 4 × 138 + 3 × 6 = 570 in the frame's row.
 */
const key = (name: string, text: string, color: ButtonColor, usual?: Handler) =>
  function MailButton({ width = 138, onClick = usual, ...place }: Key): Node {
    return <TextButton name={name} text={text} color={color} width={width} onClick={onClick} {...place} />
  }

/**
 * Has no usual handler, so the caller has to pass `onClick`.
 */
export const Replay = key('replay', '102341', 'green')
export const Share = key('share', '102492', 'blue', on(MailDetailPanel, 'ShareClick'))
export const Keep = key('keep', '102064', 'blue', on(MailDetailPanel, 'FavoriteClick'))
export const Delete = key('delete', '102052', 'red', on(MailDetailPanel, 'DelClick'))

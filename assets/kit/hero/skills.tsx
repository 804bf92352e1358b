/*
 * Builds the pieces that deal with a hero's skills: a slot, a plate for a book, and the two
 * buttons that close a dialog. The first two create references, give them to a feature component
 * and hang them on the elements beside it, and that component then has the labels and pictures to
 * fill. The dialog buttons hold no state and pass their taps to the caller's handlers.
 */
import { Label, Node, on, ref, Sprite } from '@/engine'
import { SkillBookView } from '@/features/heroes/skills/SkillBookView'
import { SkillSlot } from '@/features/heroes/skills/SkillSlot'
import { PropItem } from '@/ui/items'
import { Body, Box, type Handler, type Holding, Inset, ItemCell, Line, Name, Picture, TextButton } from '..'
import { Thing } from '../things'

/** One of a hero's four skill slots, in its place in their row. `ref(SkillSlot)` refers to it. */
export function SkillCell({
  index,
  hasButtons,
  ...place
}: Holding & { index: number; hasButtons?: boolean }): Node {
  const [ground, icon, name] = [ref(Sprite), ref(Sprite), ref(Label)]
  // `learn` and `forget` are made in any case, but without `hasButtons` no element fills them.
  // `SkillSlot` then gets null for both, not references that lead nowhere.
  const [lock, empty, learn, forget] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // Shared by both buttons, which therefore lie on the same spot and must not show together.
  const key = { size: 's', width: 126, y: -122 } as const
  // `x` comes before `place`, so a caller can move the slot out of the row. By default index 0
  // stands at -201 and index 3 at 201.
  return (
    <Box name={`skill${index}`} x={(index - 1.5) * 134} {...place}>
      <SkillSlot
        index={index}
        ground={ground}
        icon={icon}
        lockNode={lock}
        emptyNode={empty}
        skillName={name}
        learnBtn={hasButtons ? learn : null}
        forgetBtn={hasButtons ? forget : null}
      />
      <ItemCell
        groundRef={ground}
        pictureRef={icon}
        width={hasButtons ? 104 : 84}
        onClick={on(SkillSlot, 'heroSkillClick')}
      >
        <Picture ref={lock} of="lock" size={52} />
        <Picture ref={empty} of="plus" size={48} />
      </ItemCell>
      <Body
        ref={name}
        size={19}
        smallest={14}
        width={128}
        height={hasButtons ? 42 : 36}
        y={hasButtons ? -75 : -59}
      />
      {hasButtons && [
        <TextButton
          name="learn"
          ref={learn}
          text="skill_lable_003"
          {...key}
          onClick={on(SkillSlot, 'skillLearnClick')}
        />,
        <TextButton
          name="forget"
          ref={forget}
          text="skill_lable_004"
          color="red"
          {...key}
          onClick={on(SkillSlot, 'skillForgetClick')}
        />,
      ]}
    </Box>
  )
}

/** A skill book or fragment beside its name and effect. `ref(SkillBookView)` refers to it. */
export function BookPlate({ width = 510, children, ...place }: Holding): Node {
  const [cell, title, desc] = [ref(PropItem), ref(Label), ref(Label)]
  // The words start right of the cell and end 16 before the edge: at a width of 510 they are 366
  // wide, from 128 to 494.
  const words = { left: 128, width: width - 144, align: 'left' } as const
  return (
    <Inset name="book" {...place} width={width} height={122}>
      <SkillBookView cell={cell} title={title} desc={desc} />
      <Thing ref={cell} left={14} />
      <Name ref={title} {...words} top={12} />
      <Body ref={desc} {...words} top={48} size={21} smallest={15} height={60} />
      {children}
    </Inset>
  )
}

/** At the foot of a dialog that takes something for good. */
export const CancelOrOk = ({ onCancel, onOk }: { onCancel: Handler; onOk: Handler }): Node => (
  <Line bottom={20} height={62} gap={16}>
    <TextButton name="cancel" text="102251" color="blue" onClick={onCancel} />
    <TextButton name="confirm" text="102252" color="red" onClick={onOk} />
  </Line>
)

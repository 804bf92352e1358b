/*
 * Shows a dialog for giving roses to another player: who receives them on top, and six amounts to
 * choose from below. The component fills the head and the labels through refs. Each amount button
 * passes its own count as a string to onGiveClick.
 */
import { Body, Dialog, Inset, Name, PlayerLevel, PriceButton } from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Label, on, prefab, ref } from '@/engine'
import { ActivityValentineGivePanel } from '@/features/eventGames/roses/ActivityValentineGivePanel'
import { Avatar } from '@/ui/widgets/Avatar'

/** Each amount with the text id of what it says. */
const AMOUNTS = [
  [1, '102499'],
  [9, '102500'],
  [99, '102501'],
  [520, 'rose_004'],
  [999, 'rose_005'],
  [1314, 'rose_006'],
] as const

export default prefab(() => {
  // Spread into the panel component, so the keys double as its prop names.
  const parts = {
    head: ref(Avatar),
    nameLabel: ref(Label),
    levelLabel: ref(Label),
    allianceLabel: ref(Label),
    areaLabel: ref(Label),
  }
  // Shared by the name and the two lines under it, so they start at the same place. The head ends
  // at 20 + 108 = 128, which leaves 18 before the text at 146.
  const words = { left: 146, width: 350, align: 'left' } as const
  // Buttons fill two columns, with even indexes on the left, and a new row every 92. Index 3, the
  // 520 roses, gets x = 130 and top = 190 + 92 = 282. The last row starts at 374, so a seventh
  // amount would open a row at 466 and need a taller dialog.
  return (
    <Dialog name="ActivityValentineGivePanel" title="102413" icon="rose" height={556}>
      <ActivityValentineGivePanel {...parts} />
      <Inset width={508} height={152} top={22}>
        <PlayerHead ref={parts.head} width={108} left={20} y={8} />
        <PlayerLevel ref={parts.levelLabel} width={86} left={31} y={-48} />
        <Name ref={parts.nameLabel} name="name" size={30} {...words} y={42} />
        <Body ref={parts.allianceLabel} {...words} smallest={15} height={30} y={0} />
        <Body ref={parts.areaLabel} {...words} smallest={15} height={30} y={-36} />
      </Inset>
      {AMOUNTS.map(([count, text], i) => (
        <PriceButton
          name={`${count}Btn`}
          text={text}
          price={count}
          icon="rose"
          width={244}
          x={i % 2 ? 130 : -130}
          top={190 + 92 * Math.floor(i / 2)}
          onClick={on(ActivityValentineGivePanel, 'onGiveClick', String(count))}
        />
      ))}
    </Dialog>
  )
})

/*
 * Lays out a table of alliance rights, with one column for each rank. The head is drawn once above
 * the list, and the row pattern inside the list holds a description and a check mark for each
 * rank. Both take their x from columnX, which keeps the marks under their icons.
 */
import { Body, Box, Dialog, LongList, Name, Picture, Text } from '#/assets/kit'
import { RANKS_FROM_TOP, rankIconPath, rankNameId } from '@/data/alliance'
import { Label, Node, prefab, ref } from '@/engine'
import { AlliancePermissionPopup, PermissionRow } from '@/features/alliance/info/AlliancePermissionPopup'
import { EntryList } from '@/ui/lists'

const WIDTH = 544
const COLUMN = 71
/**
 * Centre of column i, measured from the middle of the row. The formula suits five columns: for i =
 * 4 it gives 272 - 6 - 35.5 = 230.5, so the last column ends at 266, 6 short of the edge. For i =
 * 0 it gives -53.5, with a left edge at -89, just past the description, which ends at -272 + 14 +
 * 166 = -92.
 */
const columnX = (i: number) => WIDTH / 2 - 6 - (4.5 - i) * COLUMN

export default prefab(() => {
  const [list, desc] = [ref(EntryList), ref(Label)]
  // One ref for each rank in the order of RANKS_FROM_TOP, the same order as the head, so marks[i]
  // always means the rank in column i.
  const marks = RANKS_FROM_TOP.map(() => ref(Node))
  return (
    <Dialog name="AlliancePermissionPopup" title="102602" width={604} height={960}>
      <AlliancePermissionPopup list={list} />
      <Box top={14} width={WIDTH} height={80}>
        <Name text="102603" width={180} left={16} align="left" />
        {RANKS_FROM_TOP.map((rank, i) => [
          <Picture of={rankIconPath(rank)} size={52} x={columnX(i)} y={12} />,
          <Text
            text={rankNameId(rank)}
            color="plain"
            size={18}
            smallest={13}
            width={COLUMN - 2}
            height={22}
            x={columnX(i)}
            y={-28}
          />,
        ])}
      </Box>
      <LongList ref={list} width={WIDTH + 8} top={100} bottom={12} gap={4}>
        <Picture name="right" of="kit/paper_inset" width={WIDTH} height={60}>
          <PermissionRow desc={desc} marks={marks} />
          <Body ref={desc} size={20} smallest={15} width={166} height={54} left={14} align="left" />
          {marks.map((mark, i) => (
            <Picture ref={mark} of="check" size={36} x={columnX(i)} />
          ))}
        </Picture>
      </LongList>
    </Dialog>
  )
})

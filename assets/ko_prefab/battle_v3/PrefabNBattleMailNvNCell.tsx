/*
 * Lays out one comparison row, a caption between two values, for NBPWidgetNvNCell to fill. The
 * columns span -250 to -110, -100 to 100 and 110 to 250.
 */
import { Box, Quiet, Value } from '#/assets/kit'
import { Label, prefab, ref } from '@/engine'
import { NBPWidgetNvNCell } from '@/features/mail/report/widgets/NBPWidgetNvNList'

export default prefab(() => {
  const [title, left, right] = [ref(Label), ref(Label), ref(Label)]
  return (
    <Box width={512} height={32}>
      <NBPWidgetNvNCell title={title} left={left} right={right} />
      <Value ref={left} x={-180} width={140} />
      <Quiet ref={title} width={200} />
      <Value ref={right} x={180} width={140} />
    </Box>
  )
})

/*
 * Shows a faded page and a fixed text, with no component to fill anything.
 */
import { Body, Box, Picture } from '#/assets/kit'
import { prefab } from '@/engine'

export default prefab(() => (
  <Box width={544} height={480}>
    <Picture of="page" size={120} y={30} opacity={150} />
    <Body text="mail_unreadable" color="quiet" size={24} height={70} y={-80} />
  </Box>
))

/*
 * Puts all the gallery's sample pieces into one list on the blue ground, after waiting for a
 * picture to load.
 */
import { assets, prefab, SpriteFrame } from '@/engine'
import { BaseUI } from '@/ui/base'
import { Box, FILL, Ground, List } from '..'
import { Amounts, Buttons, Choices } from './controls'
import { Dialogs } from './dialogs'
import { Marks, Messages } from './messages'
import { Cells, Heroes, Rows } from './things'

// The sizes of pictures have to be known before a prefab is made.
await new Promise(resolve => assets.load('kit/paper', SpriteFrame, resolve))

/**
 * The order here is the order in the list. The pieces are 604 wide, which fits the list's 632.
 */
export default prefab(() => (
  <Box name="Canvas" {...FILL}>
    <BaseUI />
    <Ground />
    <List gap={30} width={632} {...FILL}>
      <Buttons />
      <Choices />
      <Amounts />
      <Cells />
      <Heroes />
      <Rows />
      <Marks />
      <Messages />
      <Dialogs />
    </List>
  </Box>
))

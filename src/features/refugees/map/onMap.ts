/*
 * Opens a popup for a refugee camp tile, provided there is an anchor.
 */
import { WorldMapEntityType } from '@/core/world'
import type { WorldMapExtension } from '@/features/world'
import { UI } from '@/ui'

export default {
  popups: {
    [WorldMapEntityType.RefugeeCamp]: (tile, anchor) =>
      anchor && UI.OpenUI('WorldUIRefugeeCamp', tile, anchor),
  },
} satisfies WorldMapExtension

import type { Node } from '@/engine'

/**
 * Places for two objects of higher layers that the layers below reach, each filled by its owner when it
 * loads. A reader that finds one empty skips its work.
 */
export interface Slots {
  UIMANAGER?: { CloseAllUI(): void }
  currentUnlockElementFactory?: {
    /** The placeholder of a locked area; an empty id stands for the sea around the island. */
    getNode(areaId: string | number): Node
    /** Whether the placeholder belongs above the home map's items. */
    isAirNode(areaId: string | number): boolean
  }
}

export const slots: Slots = {}

import type { Position } from '#/protocol/core'
import { LOCAL } from '@/core/local'
import { FMessage } from '@/framework/messages'

/** "X:317 Y:155"; empty without a place. */
export const placeText = (place?: Position | null): string =>
  place ? LOCAL.getText('world_coord', place.x, place.y) : ''

/** Markup for a place that can be tapped: an underlined caption with the coordinates. */
export const placeLink = (color: string, captionId: string, place?: Position | null): string =>
  place ? `<color=${color}><u>${LOCAL.getText(captionId)}: ${placeText(place)}</u></color>` : ''

/** Shows the tile on the world map, from any scene, and closes all panels. */
export function jumpTo(place?: Position | null): void {
  if (place) new FMessage('WorldMapJumpToTile', { x: place.x, y: place.y }).send()
}

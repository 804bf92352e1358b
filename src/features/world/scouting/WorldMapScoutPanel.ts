import { BaseUI } from '@/ui'

/** Covers the screen while a scout is out. `WorldMapScoutView` opens and closes it. */
export class WorldMapScoutPanel extends BaseUI {}

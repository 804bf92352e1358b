import { BaseUI } from '@/ui'

/** The old battle screen, which a developer's switch brings back. Its fights are gone, so it only says so. */
export class BattleMain extends BaseUI {}

import { BaseUI } from '@/ui'

/** The rules of the rally boss. Its prefab holds all their texts. */
export class ActivityWarhammerDetailPanel extends BaseUI {}

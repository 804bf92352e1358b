import type { IconName } from '#/assets/art/icons/icons'
/** Where a panel stands; later layers lie over earlier ones, except for the last two. */
export enum UIType {
  /** Under all other panels, as the main screen's parts are. */
  TYPE_UI = 0,
  TYPE_POP = 1,
  TYPE_TIPS = 2,
  TYPE_TOP = 3,
  TYPE_BATTLE = 4,
  /** Among the pop-ups, one at a time: the others wait until it has closed, and keep their first argument only. */
  TYPE_RELATIVELY = 5,
  /** In the scene itself, beneath all panels. */
  TYPE_BELOW_UI = 6,
}

/** How a panel appears and goes. A panel whose node has an `Animation` plays that in place of growing. */
export enum OpenAnime {
  None = 0,
  /** Grows, and shrinks away when it closes. */
  Grow = 1,
  /** Shows and hides by itself. */
  Own = 2,
  /** Grows, and is gone at once when it closes. */
  GrowOnly = 3,
  GrowFast = 4,
}

export enum UIDataFrameType {
  /** A box in the middle. */
  Dialog = 0,
  /** The whole screen. */
  Screen = 1,
}

/** The standard frame around a panel. What is missing stays as the frame has it. */
export interface FrameOptions {
  frame: UIDataFrameType
  /** A text id. */
  title?: string
  /** Stands before the title of a whole screen. */
  icon?: IconName
  width?: number
  height?: number
}

/** How one panel is opened. */
export class UIDataInfo {
  constructor(
    /** The prefab's name, which also identifies the open panel. */
    readonly name: string,
    readonly uiType: UIType,
    /** The prefab's folder below `assets/ko_prefab/`. */
    readonly uiPath: string,
    readonly openAnime: OpenAnime,
    /** 1: once closed, the panel may be kept for its next opening. */
    readonly initType: 0 | 1 = 0,
    readonly frameOptions: FrameOptions | null = null,
    /** Keeps its full size on screens of a tablet's shape. */
    readonly ignorePadAdaptor = false,
    /**
     * Shows the player's state of its opening, apart from what it hears of itself: no push draws it anew as a whole. A
     * login does.
     */
    readonly isSnapshot = false,
  ) {}

  /** The panel's own prefab; in a frame it is the content. */
  get ownPath(): string {
    return ['ko_prefab', this.uiPath, this.name].filter(Boolean).join('/')
  }

  /** The prefab that is opened. */
  get fullPath(): string {
    if (!this.frameOptions) return this.ownPath
    const isDialog = this.frameOptions.frame === UIDataFrameType.Dialog
    return `ko_prefab/ui/comm/${isDialog ? 'UIFrameDialog' : 'UIFrameScreen'}`
  }
}

// For the developer's console.
Object.assign(globalThis, { _UIDataInfo: UIDataInfo })

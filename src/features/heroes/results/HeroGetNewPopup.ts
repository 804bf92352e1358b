/*
 * Fills a full-screen presentation of one hero from his table row, announces him, and makes sure
 * that a waiting caller hears when the player is done. The callback is held in one field and is
 * taken out before it runs, so OK and closing cannot both call it. OK either runs that callback,
 * leaving the closing to the owner, or closes the popup itself.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { type Animation, BACK_KEY, type Label, type Node, type Sprite } from '@/engine'
import { service } from '@/framework/service'
import { AnnouncingUI, UI } from '@/ui'
import type { Bust } from '../widgets/Bust'

const { HeroNoticeData, ILumShareType, LumSharePoint } = GameDefine
const SHARES_ONLY = 1
const [RARE, EPIC, LEGENDARY] = [3, 4, 5]

type Callback = (() => void) | null
/**
 * The order must match the arguments that showNewHero passes to OpenUI.
 */
type Para = [
  heroId: number,
  callback: Callback,
  owner: object | null,
  bottomText: string,
  slidesIn: boolean,
  isComposed: boolean,
]

/** Presents a hero on the whole screen. The rarer he is, the more there is to see. */
export class HeroGetNewPopup extends AnnouncingUI {
  /** With a callback and an owner, OK calls back and the owner closes the popup. */
  static showNewHero(
    heroId: number,
    callback: Callback = null,
    owner: object | null = null,
    bottomText = '',
    slidesIn = true,
    isComposed = false,
  ): void {
    UI.OpenUI('HeroGetNewPopup', heroId, callback, owner, bottomText, slidesIn, isComposed)
  }

  entrance!: Animation
  /** What only an epic or better hero has around him, and what only a legendary one has. */
  epicNode!: Node
  legendaryNodes!: Node[]
  heroBg!: Sprite
  topFrame!: Sprite
  bottomFrame!: Sprite
  heroQualitySpr!: Sprite
  bust!: Bust
  rarity!: Label
  heroName!: Label
  heroDesc!: Label
  bottomText!: Label
  shareBtnNode!: Node
  private confirm: Callback = null

  override onShow(para: Para): void {
    super.onShow(para)
    const [heroId, callback, owner, bottomText, slidesIn, isComposed] = para
    // Needs both: a callback without an owner is dropped, and OK then closes the popup itself.
    this.confirm = callback && owner && (() => callback.call(owner))
    this.bottomText.text = bottomText
    const row = TABLE.getTableDataById('hero', heroId)
    if (slidesIn) this.entrance.play('enter')
    // An unknown hero id leaves the old picture and sends no notice, but the confirm is already
    // set, so OK still works.
    if (!row) return
    this.refresh(row)
    showHeroNotice(row.id, isComposed)
  }

  /** Calls back also when the popup is closed in another way than by its OK. */
  override cpnDisable(): void {
    super.cpnDisable()
    // Runs after the closing, not in the middle of it. When OK came first, the field is already
    // null and nothing is scheduled; taking it inside the timer covers a confirm that was used in
    // between.
    if (this.confirm) this.cpnSetTimeout(() => this.takeConfirm()?.())
  }

  override onKeyDown({ key }: { key: string }): void {
    if (key === BACK_KEY) this.onSureBtnClick()
  }

  private refresh({ name, desc, quality, backGround, hero_tachie }: RowOf<'hero'>) {
    this.heroName.text = LOCAL.getText(name)
    this.heroDesc.text = LOCAL.getText(desc)
    // Qualities below 3 share one caption: 2 gives hero_rarity1, while 3 gives hero_rarity3. The
    // pictures below use the quality as it is.
    this.rarity.text = LOCAL.getText(`hero_rarity${quality < RARE ? 1 : quality}`)
    // Quality 4 shows the epic part alone, 5 shows both parts, 3 neither.
    this.epicNode.active = quality >= EPIC
    for (const node of this.legendaryNodes) node.active = quality >= LEGENDARY
    UpdateSpriteFrame(`image/hero/hero_bigbg_${backGround}`, this.heroBg)
    UpdateSpriteFrame(`image/hero/hero_ui_top_${quality}`, this.topFrame)
    UpdateSpriteFrame(`image/hero/hero_ui_bottom_${quality}`, this.bottomFrame)
    UpdateSpriteFrame(`image/hero/hero_quality_${quality}`, this.heroQualitySpr)
    this.bust.show(hero_tachie)
    service('share').LumShareSDKGetShareType(LumSharePoint.SP_HeroGetNew, SHARES_ONLY, type => {
      // The answer comes through a callback, perhaps after the popup has closed, when its nodes
      // must no longer be touched.
      if (this.isLive()) this.shareBtnNode.active = type === ILumShareType.sharetype_Share
    })
  }

  private takeConfirm(): Callback {
    // Clears the field before the caller runs the callback. The owner closes the popup from there,
    // and cpnDisable would otherwise schedule a second call.
    const { confirm } = this
    this.confirm = null
    return confirm
  }

  onSureBtnClick(): void {
    const confirm = this.takeConfirm()
    if (confirm) confirm()
    else UI.CloseUI('HeroGetNewPopup', false)
  }

  onShareBtnClick(): void {
    // The outcome of sharing changes nothing here, so both handlers are empty.
    const ignored = { success() {}, fail() {} }
    service('share').LumShareSDKDoAction(
      LumSharePoint.SP_HeroGetNew,
      ILumShareType.sharetype_Share,
      null,
      ignored,
    )
  }
}

/**
 * Runs for heroes of any quality; AddHeroNotice sorts them, with a banner for 5, a line in the
 * news for 4 and nothing for the rest. The flag merely picks the text, composed or drawn.
 */
function showHeroNotice(heroId: number, isComposed: boolean) {
  const { UserName, Name, StrUid } = DATA.UserData
  const name = (UserName === '' ? Name : UserName) ?? ''
  service('heroNotices').AddHeroNotice(
    new HeroNoticeData(isComposed ? 'synthesis_hero' : 'public117', heroId, StrUid, name),
  )
}

import { type AssetClass, BitmapFont, Node, Prefab, Sprite, SpriteAtlas, type SpriteFrame } from '@/engine'
import { TaskList } from '@/framework/tasks'
import { LocalAssertLoader } from './LocalAssertLoader'

/** Loads a set of assets together and looks them up by path. */
export class LocalAssertLoaderManager extends TaskList {
  constructor() {
    super('正在加载游戏资源')
  }

  private get loaders(): LocalAssertLoader[] {
    return this.tasks as LocalAssertLoader[]
  }

  addTask(assetPath: string, type: AssetClass | null = null): void {
    this.add(new LocalAssertLoader(assetPath, type))
  }

  addTaskConfig(config?: readonly { key: string; type?: AssetClass | null }[] | null): void {
    for (const { key, type } of config ?? []) this.addTask(key, type)
  }

  exist(key: string): boolean {
    return this.loaders.some(loader => loader.key === key)
  }

  /** What the first loader of the path has brought, if it is of the type. */
  getItem<A extends object>(assetPath: string, type: AssetClass<A>): A | undefined {
    const found = this.loaders.find(loader => loader.key === assetPath && loader.resource instanceof type)
    return found?.resource as A | undefined
  }

  getBitmapFont(assetPath: string): BitmapFont | undefined {
    return this.getItem(assetPath, BitmapFont)
  }

  getPrefab(assetPath: string): Prefab | undefined {
    return this.getItem(assetPath, Prefab)
  }

  getSpriteAtlas(assetPath: string): SpriteAtlas | undefined {
    return this.getItem(assetPath, SpriteAtlas)
  }

  getSpriteFrame(assetPath: string, name: string): SpriteFrame | null {
    return this.getSpriteAtlas(assetPath)?.getSpriteFrame(name) ?? null
  }

  /** A frame that isn't there leaves the sprite empty. */
  setSprite(sprite: Sprite | null | undefined, assetPath: string, name: string): void {
    if (sprite?.isValid) sprite.spriteFrame = this.getSpriteFrame(assetPath, name)
  }

  /** Creates a sprite with the frame on a new node. */
  getSprite(assetPath: string, name: string): Sprite {
    const sprite = new Node().addComponent(Sprite)
    this.setSprite(sprite, assetPath, name)
    return sprite
  }

  release(): void {
    for (const loader of this.loaders) loader.release()
  }
}

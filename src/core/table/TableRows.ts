/*
 * Derives the type of a table's rows from the content module that declares the table, so that a
 * misspelt table or column fails to compile. `RowIn` takes a module's type, looks for a `Table` in
 * its default export and turns the columns into the readonly fields of a row. `TableRows` files
 * these rows under the names of the tables, with `production` alone written out by hand, and
 * `RowOf` picks one by its name. Nothing here runs: the rows themselves are parsed from text, and
 * these types only say what to expect of them.
 */
import type { Column } from '#/content/tables/columns'
import type { Table } from '#/content/tables/Table'

/** A table's row as the client gets it. */
type RowIn<File> = File extends { default: Table<infer C> }
  ? {
      /**
       * Renaming a key to `never` drops it, so a column marked `hidden: true` is no field at all
       * and reading it is a compile error. The other columns keep their names and take the value
       * type of their `Column`: a `Column<number>` gives a readonly number. A row in the text with
       * fewer cells than the table has columns still gets this full type, though its last fields
       * are undefined when read.
       */
      readonly [K in keyof C as C[K] extends { hidden: true } ? never : K]: C[K] extends Column<infer V>
        ? V
        : never
    }
  : never

/** What the rows of each table hold. */
export interface TableRows {
  /**
   * Each key is the table's name as lookups spell it, while the path only says where the columns
   * are declared, so moving a module to another folder changes the path and not the key. `typeof
   * import` asks for the type alone and is erased on compiling, so this list loads no content
   * module into the client. A module whose default export is not a `Table` would make its row
   * `never`.
   */
  ad: RowIn<typeof import('#/content/tables/shop/ad')>
  alliance_building: RowIn<typeof import('#/content/tables/alliance/alliance_building')>
  alliance_science: RowIn<typeof import('#/content/tables/alliance/alliance_science')>
  alliance_shop: RowIn<typeof import('#/content/tables/alliance/alliance_shop')>
  alliance_star_task: RowIn<typeof import('#/content/tables/alliance/alliance_star_task')>
  area: RowIn<typeof import('#/content/tables/island/area')>
  area_unlock: RowIn<typeof import('#/content/tables/island/area_unlock')>
  army: RowIn<typeof import('#/content/tables/army/army')>
  army_class: RowIn<typeof import('#/content/tables/army/army_class')>
  boss: RowIn<typeof import('#/content/tables/world/boss')>
  boss_reward: RowIn<typeof import('#/content/tables/world/boss_reward')>
  building: RowIn<typeof import('#/content/tables/island/building')>
  bullet: RowIn<typeof import('#/content/tables/army/bullet')>
  chapter_task: RowIn<typeof import('#/content/tables/quests/chapter_task')>
  convert: RowIn<typeof import('#/content/tables/activities/convert')>
  /**
   * Names are matched letter by letter, so this one keeps its capital among neighbours that use
   * underscores.
   */
  dailyTask: RowIn<typeof import('#/content/tables/quests/dailyTask')>
  /**
   * `getDataConfigData` reads the column `value` of these rows, and the other setting helpers go
   * through it. Hiding or renaming that column stops settings.ts from compiling.
   */
  data_config: RowIn<typeof import('#/content/tables/settings/data_config')>
  deploy: RowIn<typeof import('#/content/tables/world/deploy')>
  dialog: RowIn<typeof import('#/content/tables/quests/dialog')>
  district: RowIn<typeof import('#/content/tables/world/district')>
  dress_headframe: RowIn<typeof import('#/content/tables/looks/dress_headframe')>
  dress_nameplate: RowIn<typeof import('#/content/tables/looks/dress_nameplate')>
  effect_buff: RowIn<typeof import('#/content/tables/science/effect_buff')>
  effect_buff_table: RowIn<typeof import('#/content/tables/science/effect_buff_table')>
  enhance: RowIn<typeof import('#/content/tables/army/enhance')>
  event_login: RowIn<typeof import('#/content/tables/unused/event_login')>
  event_share_help: RowIn<typeof import('#/content/tables/unused/event_share_help')>
  exchange: RowIn<typeof import('#/content/tables/shop/exchange')>
  exchange_page: RowIn<typeof import('#/content/tables/shop/exchange_page')>
  extract: RowIn<typeof import('#/content/tables/heroes/extract')>
  grow_road_reward: RowIn<typeof import('#/content/tables/activities/grow_road_reward')>
  grow_road_task: RowIn<typeof import('#/content/tables/activities/grow_road_task')>
  guide: RowIn<typeof import('#/content/tables/unused/guide')>
  guide_activity: RowIn<typeof import('#/content/tables/quests/guide_activity')>
  guide_free: RowIn<typeof import('#/content/tables/quests/guide_free')>
  hero: RowIn<typeof import('#/content/tables/heroes/hero')>
  hero_level: RowIn<typeof import('#/content/tables/heroes/hero_level')>
  hero_skill: RowIn<typeof import('#/content/tables/heroes/hero_skill')>
  hero_skin: RowIn<typeof import('#/content/tables/heroes/hero_skin')>
  init_obstacle: RowIn<typeof import('#/content/tables/island/init_obstacle')>
  item: RowIn<typeof import('#/content/tables/goods/item')>
  job: RowIn<typeof import('#/content/tables/unused/job')>
  language_setting: RowIn<typeof import('#/content/tables/settings/language_setting')>
  league_rank: RowIn<typeof import('#/content/tables/alliance/league_rank')>
  mail: RowIn<typeof import('#/content/tables/settings/mail')>
  map: RowIn<typeof import('#/content/tables/island/map')>
  march_skin: RowIn<typeof import('#/content/tables/looks/march_skin')>
  model: RowIn<typeof import('#/content/tables/army/model')>
  monster: RowIn<typeof import('#/content/tables/world/monster')>
  monster_group: RowIn<typeof import('#/content/tables/world/monster_group')>
  monster_refresh: RowIn<typeof import('#/content/tables/world/monster_refresh')>
  online_reward: RowIn<typeof import('#/content/tables/quests/online_reward')>
  player_level: RowIn<typeof import('#/content/tables/player/player_level')>
  probability: RowIn<typeof import('#/content/tables/shop/probability')>
  /** The building that makes a resource. A resource host may lack this table, as the local one does. */
  production: { readonly contract_building: number }
  /**
   * From here on the rows are derived again. A column added to one of these modules shows up in
   * its row without a change here, whereas `production` has just the one field spelt out above.
   */
  province: RowIn<typeof import('#/content/tables/world/province')>
  pve_monster: RowIn<typeof import('#/content/tables/world/pve_monster')>
  rank: RowIn<typeof import('#/content/tables/player/rank')>
  resource: RowIn<typeof import('#/content/tables/world/resource')>
  reward: RowIn<typeof import('#/content/tables/goods/reward')>
  science: RowIn<typeof import('#/content/tables/science/science')>
  share_box: RowIn<typeof import('#/content/tables/unused/share_box')>
  shop: RowIn<typeof import('#/content/tables/shop/shop')>
  shop_limit: RowIn<typeof import('#/content/tables/shop/shop_limit')>
  skill: RowIn<typeof import('#/content/tables/army/skill')>
  skill_box_convert: RowIn<typeof import('#/content/tables/heroes/skill_box_convert')>
  skin: RowIn<typeof import('#/content/tables/looks/skin')>
  talent: RowIn<typeof import('#/content/tables/heroes/talent')>
  task: RowIn<typeof import('#/content/tables/quests/task')>
  test: RowIn<typeof import('#/content/tables/settings/test')>
  throne: RowIn<typeof import('#/content/tables/throne/throne')>
  throne_buff: RowIn<typeof import('#/content/tables/throne/throne_buff')>
  throne_gift: RowIn<typeof import('#/content/tables/throne/throne_gift')>
  throne_title: RowIn<typeof import('#/content/tables/throne/throne_title')>
  turn_card_reward: RowIn<typeof import('#/content/tables/activities/turn_card_reward')>
  vip: RowIn<typeof import('#/content/tables/shop/vip')>
  vip_shop: RowIn<typeof import('#/content/tables/shop/vip_shop')>
}

/**
 * The row of one table by its name: `RowOf<'production'>` is `{ readonly contract_building: number
 * }`. A name that is no key of `TableRows` is refused, and a union of names gives the union of
 * their rows.
 */
export type RowOf<Name extends keyof TableRows> = TableRows[Name]

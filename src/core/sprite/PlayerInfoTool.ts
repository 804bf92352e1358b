type Maybe<T> = T | null | undefined

/** What the server tells of a player. The name and picture chosen in the game win over the platform's. */
export interface TPlayerInfo {
  username?: string | null
  nickname?: string | null
  avatarurl?: string | null
  headimgurl?: string | null
}

export const PlayerInfoTool = {
  getPlayerDisplayName: (username?: Maybe<string>, nickname?: Maybe<string>, def = ''): string =>
    username || nickname || def,

  getNameFromTPlayerInfo: (info?: Maybe<TPlayerInfo>, def = ''): string =>
    PlayerInfoTool.getPlayerDisplayName(info?.username, info?.nickname, def),

  getPlayerFromPlayerInfo: (profile?: Maybe<{ getDisplayName(def: string): string }>, def = ''): string =>
    profile ? profile.getDisplayName(def) : def,

  getAvatarUrl: (avatarurl?: Maybe<string>, headimgurl?: Maybe<string>): string =>
    avatarurl || headimgurl || '',

  getAvatarUrlFromTPlayerInfo: (info?: Maybe<TPlayerInfo>): string =>
    PlayerInfoTool.getAvatarUrl(info?.avatarurl, info?.headimgurl),
}

// For the developer's console.
Object.assign(globalThis, { PlayerInfoTool })

import type { Profile } from '#/protocol/profile'

type Maybe<T> = T | null | undefined

/** The name and picture that a player has chosen in the game win over the platform's. */
export const PlayerInfoTool = {
  getPlayerDisplayName: (username?: Maybe<string>, nickname?: Maybe<string>, def = ''): string =>
    username || nickname || def,

  getNameFromTPlayerInfo: (info?: Maybe<Profile>, def = ''): string =>
    PlayerInfoTool.getPlayerDisplayName(info?.username, info?.nickname, def),

  getPlayerFromPlayerInfo: (profile?: Maybe<{ getDisplayName(def: string): string }>, def = ''): string =>
    profile ? profile.getDisplayName(def) : def,

  getAvatarUrl: (avatarurl?: Maybe<string>, headimgurl?: Maybe<string>): string =>
    avatarurl || headimgurl || '',

  getAvatarUrlFromTPlayerInfo: (info?: Maybe<Profile>): string =>
    PlayerInfoTool.getAvatarUrl(info?.avatarurl, info?.headimgurl),
}

// For the developer's console.
Object.assign(globalThis, { PlayerInfoTool })

// Apart from `profile/`, which nearly every feature imports: the edits need the purse and the world.

import provinces from '#/content/tables/world/province'
import type { LoginReply } from '#/protocol'
import { changePrice, HEAD_NAMES, LONGEST_NAME, TPlayerGender } from '@/core/const/profile'
import { SETTING } from '@/core/const/settings'
import { allianceOf } from '../alliance/Alliance'
import { nameOf, pushInfo } from '../alliance/info'
import type { Feature } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { tellFriends } from '../friends/friendships'
import { pay } from '../player/purse'
import { profileOf } from '../profile/feature'
import { cityOf } from '../world/cities/City'
import { showCity } from '../world/cities/settling'
import { worldOf } from '../world/World'

const GENDER_PRICE = setting(SETTING.genderPrice)
/** White space, invisible characters, markup, and the separator of a message's arguments. */
const FORBIDDEN = /[\s\p{C}<>|{}]/u
/** Most characters of a name and of a picture's address from the platform. */
const LONGEST = { nickname: 32, headimgurl: 400 }

type Changes = Required<Pick<LoginReply, 'updateProvice' | 'changeUserNameTimes' | 'changeUserGenderTimes'>>

/** How often the player has changed each; the first change is free. */
const changesOf = slice(
  (): Changes => ({ updateProvice: 0, changeUserNameTimes: 0, changeUserGenderTimes: 0 }),
)

/** The player's name stands on his city, in his friends' lists, and on the alliance that he leads. */
function showChange(player: Player) {
  showCity(worldOf(player.server), player)
  tellFriends(player)
  const { alliance } = allianceOf(player)
  if (alliance?.leader === player) pushInfo(alliance)
}

function checkName(player: Player, name: string) {
  if (!name) throw new Refusal('kingdom_065')
  if ([...name].length > LONGEST_NAME || FORBIDDEN.test(name))
    throw new Refusal('profile_name_bad', LONGEST_NAME)
  const isTaken = [...player.server.players.values()].some(
    other => other !== player && nameOf(other).toLowerCase() === name.toLowerCase(),
  )
  if (isTaken) throw new Refusal('profile_name_taken')
}

/** What the platform knows of a player. The chosen name, gender, picture and frame have their own rules and prices. */
function keepPlatformProfile(player: Player, { nickname, headimgurl, gender }: Record<string, unknown>) {
  const profile = profileOf(player)
  if (typeof nickname === 'string' && nickname.trim())
    profile.nickname = [...nickname].slice(0, LONGEST.nickname).join('')
  const isAddress = typeof headimgurl === 'string' && /^https?:\/\//.test(headimgurl)
  if (isAddress && headimgurl.length <= LONGEST.headimgurl) profile.headimgurl = headimgurl
  if (typeof gender === 'number' && gender in TPlayerGender) profile.gender = gender
  showChange(player)
}

function parsed(json: string): Record<string, unknown> | undefined {
  try {
    return JSON.parse(json)
  } catch {
    return undefined
  }
}

export default {
  login: (player, reply) => Object.assign(reply, changesOf(player)),
  answers: {
    // The client doesn't resend this request after a lost line. The pushed count keeps its price true, and asking
    // again for the same name is free.
    CHANGE_NICK_NAME({ player, params: { username }, push }) {
      const [profile, changes] = [profileOf(player), changesOf(player)]
      if (!username || username !== profile.username) {
        checkName(player, username)
        pay(player, { gold: changePrice(changes.changeUserNameTimes++) })
        profile.username = username
        push('PUSH_USER_DATA_COMMON', { changeUserNameTimes: changes.changeUserNameTimes })
        showChange(player)
      }
      return { username, changeUserNameTimes: changes.changeUserNameTimes }
    },

    CHANGE_USER_GENDER({ player, params: { userGender } }) {
      const [profile, changes] = [profileOf(player), changesOf(player)]
      must(userGender !== profile.usergender, CHANGED)
      pay(player, { gold: changes.changeUserGenderTimes > 0 ? GENDER_PRICE : 0 })
      profile.usergender = userGender
      showChange(player)
      return { userGender, changeUserGenderTimes: ++changes.changeUserGenderTimes }
    },

    CHANGE_AVATAR({ player, params: { avatarurl } }) {
      must(avatarurl === '' || HEAD_NAMES.includes(avatarurl))
      profileOf(player).avatarurl = avatarurl
      showChange(player)
      return {}
    },

    CHANGE_PROVINCE({ player, params: { province } }) {
      const [city, changes] = [cityOf(player), changesOf(player)]
      must(city.place && provinces.find(province) && province !== city.province, CHANGED)
      pay(player, { gold: changePrice(changes.updateProvice) })
      city.province = province
      showChange(player)
      return { province, num: ++changes.updateProvice }
    },

    UpdatePlayerInfo({ player, params }) {
      const given = parsed(params.playerInfo)
      must(given && typeof given === 'object')
      keepPlatformProfile(player, given)
      return {}
    },

    SubmitPlatformProfile({ player, params: { nickName, avatarUrl, gender } }) {
      keepPlatformProfile(player, { nickname: nickName, headimgurl: avatarUrl, gender })
      return {}
    },
  },
} satisfies Feature

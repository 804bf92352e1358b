/*
 * Lists an account's characters across all worlds, opens a place in another world and deletes
 * characters. Each request looks only among the characters of the asking player's account, so a
 * foreign uid finds nothing.
 */
import { DeleteResult } from '@/core/const/account'
import { SETTING } from '@/core/const/settings'
import { allianceOf } from '../alliance/Alliance'
import { nameOf } from '../alliance/info'
import type { Answers } from '../core/Feature'
import { Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { progressOf } from '../player/progress'
import { charactersOf } from './accounts'

const MOST_CHARACTERS = setting(SETTING.mostCharacters)
const NEW_CHARACTER = '0'

export const characterAnswers = {
  GET_USER_SERVERLIST: ({ player, server }) => ({
    serverList: charactersOf(server, player.account).map(character => ({
      serverId: character.server.id,
      uid: character.uid,
      level: progressOf(character).level,
      userName: nameOf(character),
    })),
  }),

  // Creates a character if needed but moves nobody: the account's world is recorded elsewhere, on
  // welcome.
  CHANGE_SERVER({ player, server, params: { serverId, uid } }) {
    const world = server.worlds.find(({ id }) => id === serverId)
    if (!world) throw new Refusal('110038')
    if (world === server) throw new Refusal('110037')
    const characters = charactersOf(server, player.account)
    const there = characters.find(character => character.server === world)
    // Without a character there, the right side is the text "undefined", so any uid but "0" is
    // refused.
    if (uid !== NEW_CHARACTER && uid !== String(there?.uid)) throw new Refusal('character_not_yours')
    // A repeated request for a new character leads to the one that the first request made.
    if (there) return {}
    // Counts characters in all worlds, and comes after the early return so that a full account can
    // still switch to one it has.
    if (characters.length >= MOST_CHARACTERS) throw new Refusal('character_limit')
    world.player(player.account, 'new')
    return {}
  },

  CHARACTER_DELETE({ player, server, params: { targetUID } }) {
    const target = charactersOf(server, player.account).find(({ uid }) => String(uid) === targetUID)
    if (!target || target === player) return { result: DeleteResult.Failed }
    if (allianceOf(target).alliance) return { result: DeleteResult.InAlliance }
    // Retires it in its own world, which need not be the one that answers.
    target.server.retire(target)
    return { result: DeleteResult.Deleted }
  },
} satisfies Answers

/** The field "t" of a link shared to chat. */
export enum ChatShareLinkType {
  POSITION = 0,
  BATTLE = 1,
}

/** The field "st" of a link shared to chat. */
export enum ChatShareLinkSubType {
  /** A resource point. */
  RES = 0,
  BOSS = 1,
  /** A boss for a rally. */
  ASSEMBLE_BOSS = 2,
  MONSTER = 3,
  PLAYER = 4,
  WORLDSITE = 5,
  /** A battle report. */
  BATTLE = 6,
}

/** The channel of a chat message, and the kind of a chat room. */
export enum ChatRoomType {
  world = 0,
  private = 1,
  alliance = 2,
}

/** The tabs of the chat window. */
export enum ChatTab {
  None = 0,
  Private = 1,
  World = 2,
  Alliance = 3,
}

/** The most characters of a chat message. */
export const CHAT_MAX_LENGTH = 200

/** Milliseconds from one message of a player to his next in the same panel. */
export const CHAT_PAUSE = 5000

/** Where the local server keeps its room-chat service. */
export const ROOM_CHAT_PATH = '/roomchat'

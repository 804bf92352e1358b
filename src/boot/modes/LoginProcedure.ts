/** The way into the game. The engine and the game's reset bring its scene up. */
export class LoginProcedure {
  OnStart(): void {}
  OnEnd(): void {}
}

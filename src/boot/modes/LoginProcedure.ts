/** The login mode. Its scene is loaded by the engine's start or by a game reset, not by this class. */
export class LoginProcedure {
  OnStart(): void {}
  OnEnd(): void {}
}

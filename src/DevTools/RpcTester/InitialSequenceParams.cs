namespace Tilewind.DevTools.RpcTester;

/// <param name="PauseBetweenCommands">In seconds of game time.</param>
internal sealed record InitialSequenceParams(float PauseBetweenCommands = 0);

namespace Tilewind.DevTools.RpcTester;

/// <summary>The pauses are in seconds of game time.</summary>
internal sealed record LoopSequenceParams(float PauseBetweenCommands = 0, float PauseBetweenLoopSteps = 0, int NumberOfSteps = 0);

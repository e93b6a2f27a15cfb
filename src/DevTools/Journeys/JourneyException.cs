namespace Tilewind.DevTools.Journeys;

/// <summary>A journey stalled, or the game logged an error or showed a missing picture on the way.</summary>
internal sealed class JourneyException(string message) : Exception(message);

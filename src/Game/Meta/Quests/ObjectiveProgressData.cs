namespace Tilewind.Meta.Quests;

/// <summary>What the player did, how much of it, and how.</summary>
public sealed record ObjectiveProgressData(string EventName, float Progress, IReadOnlyDictionary<string, object> Params);

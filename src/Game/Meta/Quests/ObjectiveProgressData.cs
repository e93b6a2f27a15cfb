namespace Tilewind.Meta.Quests;

/// <summary>Describes one action of the player that can advance an objective: its kind, amount and details.</summary>
public sealed record ObjectiveProgressData(string EventName, float Progress, IReadOnlyDictionary<string, object> Params);

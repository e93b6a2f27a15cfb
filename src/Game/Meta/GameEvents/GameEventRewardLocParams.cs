namespace Tilewind.Meta.GameEvents;

/// <summary>The text ids of an event's reward modal, and their arguments.</summary>
public readonly record struct GameEventRewardLocParams(string? HeaderLocKey, string? TitleLocKey, object[]? LocParams);

namespace Tilewind.Player.State;

/// <summary>How many rewarded videos were watched, and until when they count.</summary>
public readonly record struct PlayerAdData(long CooldownEndTime, int NumWatched);

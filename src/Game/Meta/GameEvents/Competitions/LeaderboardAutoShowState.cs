namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>The player's standing before or after a gain.</summary>
/// <param name="CanSubmit">The current score is above the submitted one.</param>
/// <param name="FriendsBehind">The team mates with a lower score.</param>
/// <param name="PeopleBehind">All rows with a lower score.</param>
public readonly record struct LeaderboardAutoShowState(bool CanSubmit, int FriendsBehind, int PeopleBehind);

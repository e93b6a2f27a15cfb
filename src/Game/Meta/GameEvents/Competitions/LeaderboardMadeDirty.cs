using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>Sent when a leaderboard has changed and should be saved.</summary>
[PooledMessage]
public sealed class LeaderboardMadeDirty : Message;

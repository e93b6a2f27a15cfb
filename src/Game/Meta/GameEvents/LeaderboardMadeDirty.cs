using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>A leaderboard has changed and wants to be saved.</summary>
[PooledMessage]
public sealed class LeaderboardMadeDirty : Message;

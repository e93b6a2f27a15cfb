using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>The rows of a leaderboard have come in.</summary>
[PooledMessage]
public sealed class EventLeaderboardIntroComplete : Message;

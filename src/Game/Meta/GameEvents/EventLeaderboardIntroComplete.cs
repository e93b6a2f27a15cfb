using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>Sent when the rows of a leaderboard have finished their intro animation.</summary>
[PooledMessage]
public sealed class EventLeaderboardIntroComplete : Message;

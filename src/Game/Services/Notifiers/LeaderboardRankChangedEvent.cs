using Tilewind.App.Messages;

namespace Tilewind.Services.Notifiers;

/// <summary>Sent when the player's rank has changed. <c>Arg0</c> is the leaderboard.</summary>
[PooledMessage]
public sealed class LeaderboardRankChangedEvent : Message<LeaderboardNotifier.NotifierType>;

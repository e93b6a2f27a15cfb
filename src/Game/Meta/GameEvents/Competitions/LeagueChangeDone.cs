using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>Sent when the player has moved to another league.</summary>
[PooledMessage]
public sealed class LeagueChangeDone : Message;

using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>Asks for an immediate save, because an answer about standings has changed the player's saved state.</summary>
[PooledMessage]
public sealed class LeaderboardMadeDirty : Message;

using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>The player has put the booster down again.</summary>
[PooledMessage]
public sealed class BoostDisabledEvent : Message;

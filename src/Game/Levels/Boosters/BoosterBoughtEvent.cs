using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>Sent when the player buys a booster. <c>Arg0</c> is its id.</summary>
[PooledMessage]
public sealed class BoosterBoughtEvent : Message<string>, IResettableEvent
{
    /// <summary>Whether the booster is selected immediately after the purchase.</summary>
    public bool isEnalbedAutoActivateBoosterMode { get; set; }

    public void Reset() => isEnalbedAutoActivateBoosterMode = false;
}

using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>The player has bought a booster; brings its id.</summary>
[PooledMessage]
public sealed class BoosterBoughtEvent : Message<string>, IResettableEvent
{
    /// <summary>Whether the button of the booster waits for a cell at once.</summary>
    public bool isEnalbedAutoActivateBoosterMode { get; set; }

    public void Reset() => isEnalbedAutoActivateBoosterMode = false;
}

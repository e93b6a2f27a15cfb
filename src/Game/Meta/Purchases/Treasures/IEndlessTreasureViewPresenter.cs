using Tilewind.Ui.Views;

namespace Tilewind.Meta.Purchases.Treasures;

/// <summary>Shows the next few items of a chain as cards.</summary>
public interface IEndlessTreasureViewPresenter : IViewPresenter
{
    event Action<EndlessTreasure>? Claimed;

    /// <summary>The chests of the running theme, or the default ones.</summary>
    EndlessTreasureVisualConfig TreasureVisualConfig { get; }

    /// <param name="switching">The first item has just been taken: its card leaves and the others move up.</param>
    /// <param name="fullRefresh">The modal has just opened, so no card is reused.</param>
    void Setup(IReadOnlyList<EndlessTreasure> items, bool switching, bool fullRefresh);

    /// <summary>Makes the current card's icons the objects that fly to the counters.</summary>
    void UpdateCurrencyInstances();
}

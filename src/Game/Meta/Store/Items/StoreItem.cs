using Tilewind.Meta.Purchases;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Store.Items;

/// <summary>One entry of the store's list.</summary>
public abstract class StoreItem
{
    public string Uid { get; protected init; } = "";

    /// <summary>A text id, as are <see cref="Description"/> and the two sale titles.</summary>
    public string? Name { get; protected init; }

    public string? Description { get; protected init; }

    public string LocalizedPrice { get; protected init; } = "";

    /// <summary>The price in the game's currencies. It is empty for everything that the store sells.</summary>
    public Dictionary<string, long> Price { get; } = [];

    public string? Icon { get; protected init; }

    /// <summary>The name of a template that shows instead of <see cref="Icon"/>.</summary>
    public string? IconPrefab { get; protected init; }

    /// <summary>The name of the template that shows the entry.</summary>
    public string? Prefab { get; protected init; }

    /// <summary>The text of the discount badge, which takes <see cref="SaleNumber"/>.</summary>
    public string? SaleTitle { get; protected init; }

    public string? SaleNumber { get; protected init; }

    public string? SaleRibbonTitle { get; protected init; }

    public string? Predicate { get; protected init; }

    /// <summary>The predicate has stopped holding since the list was built, so the entry is shown locked.</summary>
    public bool ShouldBeDisabled { get; set; }

    /// <summary>The amount of the product's main currency.</summary>
    public int Amount { get; protected init; }

    public Dictionary<string, long>? RewardDictionary { get; protected init; }

    public int BoughtAmount { get; protected set; }

    protected IapPurchaseProcessor IapPurchaseProcessor { get; private set; } = null!;

    protected IWalletManager WalletManager { get; private set; } = null!;

    public virtual void Init(IapPurchaseProcessor iapPurchaseProcessor, IWalletManager walletManager) =>
        (IapPurchaseProcessor, WalletManager) = (iapPurchaseProcessor, walletManager);

    /// <summary>Runs the purchase flow and calls one of the two at its end. Only products can be bought.</summary>
    public virtual void Purchase(Action? onSuccess, Action? onFailed)
    {
    }
}

using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Purchases;

/// <summary>The options and callbacks of one purchase: completed and then flow completed, or flow failed alone.</summary>
public sealed class IapPurchaseParams
{
    /// <summary>Where the purchase was started, for analytics.</summary>
    public string? PurchaseSource { get; init; }

    /// <summary>Runs when the goods are granted, before any view. A late delivery has no callbacks.</summary>
    public Action? PurchaseCompletedCallback { get; init; }

    /// <summary>Runs when the success view, the reward modal and the wheel are over.</summary>
    public Action? FlowCompletedCallback { get; init; }

    public Action? FlowFailedCallback { get; init; }

    public bool ShowGacha { get; init; } = true;

    public bool ShowGenericRewardScreen { get; init; } = true;

    /// <summary>Leaves out the success view; without a reward modal nothing flies either.</summary>
    public bool SkipClaim { get; init; }

    public string TransactionTag { get; init; } = Wallet.TransactionTag.IAP;

    /// <summary>How the reward modal and the wheel are shown.</summary>
    public ShowMode ShowMode { get; init; } = ShowMode.Immediate;

    public RewardViewOverride? RewardViewOverride { get; init; }

    public SceneObject? PurchaseSuccessViewPrefab { get; init; }

    public SceneObject? PurchaseFailedViewPrefab { get; init; }
}

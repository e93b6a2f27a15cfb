namespace Tilewind.Meta.Wallet;

/// <summary>How a change of the wallet is shown.</summary>
public struct VisualOptionsContainer(bool isShowFloatingIcons, bool isShowFlyingIcons, bool isShowWalletBarIncrement)
{
    /// <summary>Icons fly from where the reward was to the counters.</summary>
    public bool IsShowFlyingIcons { get; set; } = isShowFlyingIcons;

    /// <summary>Amounts float up as texts.</summary>
    public bool IsShowFloatingIcons { get; set; } = isShowFloatingIcons;

    /// <summary>The counters in the bar count up.</summary>
    public bool IsShowWalletBarIncrement { get; set; } = isShowWalletBarIncrement;

    public bool IsHidden
    {
        readonly get => !IsShowFlyingIcons && !IsShowFloatingIcons && !IsShowWalletBarIncrement;
        set => IsShowFlyingIcons = IsShowFloatingIcons = IsShowWalletBarIncrement = !value;
    }
}

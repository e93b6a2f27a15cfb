namespace Tilewind.Meta.Wallet;

/// <summary>When a screen shows what the player owns.</summary>
public enum WalletWidgetState
{
    AlwaysHidden = 0,
    AlwaysVisible = 1,
    HudDriven = 2,
}

namespace Tilewind.Meta.Wallet;

/// <summary>The moments at which a screen shows the player's balances.</summary>
public enum WalletWidgetState
{
    AlwaysHidden = 0,
    AlwaysVisible = 1,
    HudDriven = 2,
}

namespace Tilewind.Services.Ads;

/// <summary>What the player is told while waiting for a video.</summary>
public enum WatchVideoAdViewState
{
    Ready = 0,
    NotAvailable = 1,
    Cooldown = 2,
    Loading = 3,
}

namespace Tilewind.Levels.Success;

/// <summary>The modes of the success screen.</summary>
public enum ViewState
{
    /// <summary>Leads on to the map.</summary>
    None = 0,

    WasReplayRequested = 1,
    SharingSuggested = 2,
    Shared = 3,

    /// <summary>Offers to send a challenge.</summary>
    Zoza = 4,
}

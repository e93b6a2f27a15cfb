namespace Engine.Devices;

/// <summary>How a rewarded video ends.</summary>
public enum VideoOutcome
{
    Rewarded,

    /// <summary>The player closed it too early.</summary>
    Dismissed,

    /// <summary>The video could not be shown.</summary>
    Failed,

    /// <summary>There is no video to load.</summary>
    Unavailable,
}

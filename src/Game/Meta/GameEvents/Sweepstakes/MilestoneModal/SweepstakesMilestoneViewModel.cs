using Tilewind.Meta.GameEvents.Sweepstakes.Progress;

namespace Tilewind.Meta.GameEvents.Sweepstakes.MilestoneModal;

/// <summary>What the milestone modal of a sweepstakes shows.</summary>
public sealed class SweepstakesMilestoneViewModel
{
    /// <summary>The event's resource id.</summary>
    public required string EventUid { get; init; }

    /// <summary>How many milestones the player has reached.</summary>
    public int MilestoneNumber { get; init; }

    /// <summary>The page that the carousel shows first.</summary>
    public int BannerIndex { get; init; }

    /// <summary>In seconds.</summary>
    public float BannerStayDuration { get; init; }

    /// <summary>In seconds.</summary>
    public float BannerScrollDuration { get; init; }

    /// <summary>Whether the player has entered an address. One that came with a sign-in does not count.</summary>
    public bool IsEmailProvided { get; init; }

    /// <summary>The address that the e-mail modal proposes; may be empty.</summary>
    public required string DefaultEmail { get; init; }

    public required SweepstakesProgressbarWidgetData ProgressbarData { get; init; }

    public required IReadOnlyList<SweepstakesVideoData> WinnersVideos { get; init; }
}

using Tilewind.Content;
using Tilewind.Meta.GameEvents.Sweepstakes.Progress;

namespace Tilewind.Meta.GameEvents.Sweepstakes.EventModal;

/// <summary>What the main modal of a sweepstakes shows.</summary>
/// <param name="VideoClip">The load of the video, which may still be running.</param>
/// <param name="MilestoneNumber">How many milestones the player has reached.</param>
public sealed record SweepstakesGameEventViewModel(
    Task<IAssetLoaded<EventVideoClip>?> VideoClip, int MilestoneNumber, SweepstakesProgressbarWidgetData ProgressbarData)
{
    public IReadOnlyList<MileStoneData> Milestones => ProgressbarData.Milestones;
}

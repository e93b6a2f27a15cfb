namespace Tilewind.Meta.GameEvents.Sweepstakes.MilestoneModal;

/// <summary>The video of an earlier winner.</summary>
/// <param name="Title">A text id.</param>
public readonly record struct SweepstakesVideoData(string Title, string Url, Sprite? Thumbnail);

namespace Tilewind.Meta.GameEvents.Sweepstakes.EventModal;

/// <summary>The video of an event's resource pack.</summary>
/// <param name="Url">An address that <see cref="IVideoPlayer"/> plays.</param>
public sealed record EventVideoClip(string Url);

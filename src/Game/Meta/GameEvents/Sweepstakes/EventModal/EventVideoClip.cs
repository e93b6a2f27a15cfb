namespace Tilewind.Meta.GameEvents.Sweepstakes.EventModal;

/// <summary>The video of an event's resource pack.</summary>
/// <param name="Url">An address that <c>IVideoPlayer</c> plays.</param>
public sealed record EventVideoClip(string Url);

/*
 * Registers the clip that the main modal plays for the resource id sweepstakes.
 */
namespace Tilewind.Meta.GameEvents.Sweepstakes.EventModal;

[DataAsset("sweepstakes_" + GameEventResKeys.GameEventVideo)]
internal static class SweepstakesVideoAsset
{
    public static EventVideoClip Build() => new("clip:SweepstakesVideo");
}

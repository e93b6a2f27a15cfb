/*
 * Plays most of the propeller's animations by naming animator states directly, where the base
 * class sets triggers. Flight and both formations also advance the animator at once, while swap
 * starts its state without that step.
 */
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Renderers.Specials;

public sealed class PropellerLayerRenderer : FormableTileRenderer
{
    private const string SwapState = "Swap";
    private const string ShakingState = "Shaking";
    private const string FlightState = "Flight";
    private const string ExplosionTrigger = "ExplosionTrigger";

    /// <summary>
    /// Drops any callback left from an earlier use, so a new one must be set after Setup or it is
    /// lost.
    /// </summary>
    public override void Setup(M3Settings settings, TileSpeciality speciality) => SetupCallbackOnIntro(null);

    public override void PlayPreactivate() => _animator?.SetTrigger(ComboTrigger);

    public override void PlayFlight() => PlayAtOnce(FlightState);

    public override void PlaySwap() => _animator?.Play(SwapState);

    /// <summary>
    /// Replaces the base version entirely, so no trigger is set and the splash isn't played.
    /// </summary>
    public override void PlayStandardFormation() => PlayAtOnce(IntroState);

    public override void PlayFormationByBolt() => PlayAtOnce(ShakingState);

    /// <summary>Resets the pose for the next tile that uses this object.</summary>
    public void ResetSkeleton()
    {
        _animator?.Rebind();
        _animator?.PlayMain();
    }

    public void PlayDestroy() => _animator?.SetTrigger(ExplosionTrigger);

    /// <summary>Shows the first pose in this frame already.</summary>
    private void PlayAtOnce(string state)
    {
        _animator?.Play(state);
        // Play only selects the state; advancing by this frame's time applies its pose now.
        _animator?.Advance(FrameTime.Delta);
    }
}

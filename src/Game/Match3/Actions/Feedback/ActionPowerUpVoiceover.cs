/*
 * Asks the voiceover player for the cheer for combined boosters, title text included, and does
 * nothing when there is no player.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Awards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Feedback;

/// <summary>Cheers for two combined boosters.</summary>
public sealed class ActionPowerUpVoiceover : Match3ActionBase
{
    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy) =>
        proxy.VoiceoverPlayer?.Play(M3SpecialVoiceovers.PowerUpCombine, skipText: false, out _);
}

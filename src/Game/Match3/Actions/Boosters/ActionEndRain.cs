/*
 * Ends the rain's sound, picture and dimming, and later brings the character back to idle. Both
 * execution methods run the same StopRain, so the clean-up does not depend on which of them is
 * called.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>Lets the rain stop, also when the playback is cut short.</summary>
public sealed class ActionEndRain : Match3ActionBase
{
    private const float OutroDelay = 2;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy) => StopRain(proxy);

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => StopRain(proxy);

    private static void StopRain(PlaySimulationActionProxy proxy)
    {
        AudioProxy.StopSound("RainLoop");
        proxy.FXRenderer.StopRain();
        proxy.FXRenderer.StopDim();
        AudioProxy.PlaySound("SuperBoostEnd");

        proxy.Delay(OutroDelay, () =>
        {
            // The outro does not loop, so the idle animation is set first and is in place when the
            // outro ends.
            proxy.CharacterAnimator.SetCurrentIdleAnim(Match3CharacterAnim.Idle);
            proxy.CharacterAnimator.PlayAnimation(Match3CharacterAnim.RainOutro, loop: false);
        });
    }
}

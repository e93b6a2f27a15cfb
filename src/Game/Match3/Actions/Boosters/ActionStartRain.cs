/*
 * Plays the character's rain intro, then brings in the cloud and the sound of rain, resets the
 * super boost's progress and locks the input. InitialExecution starts two delays of UmbrellaTime,
 * one for the sound and one for LetItRain, which ends the action after CloudTime more. With 1.5 s
 * and 0.2 s, the cell is released about 1.7 s after the start.
 */
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>Opens the character's umbrella and lets it rain.</summary>
public sealed class ActionStartRain : Match3ActionBase
{
    private const float UmbrellaTime = 1.5f;
    private const float CloudTime = 0.2f;

    private readonly List<Tween> _tweens = [];

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Holding any cell keeps the action unfinished until the rain falls.
        AffectedCoords.Add(Coords.Zero);
        WaitingForCompletion = true;

        proxy.CharacterAnimator.SetCurrentIdleAnim(Match3CharacterAnim.RainIdle);
        proxy.CharacterAnimator.PlayAnimation(Match3CharacterAnim.RainIntro, loop: false);

        // Delays left from an earlier start are stopped first, so that the umbrella and the rain
        // do not come twice.
        StopTweens();
        _tweens.Add(Tweens.Delay(UmbrellaTime, () => AudioProxy.PlaySound("UmbrellaOpen")));
        _tweens.Add(Tweens.Delay(UmbrellaTime, () => LetItRain(proxy)));
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => StopTweens();

    private void LetItRain(PlaySimulationActionProxy proxy)
    {
        AudioProxy.PlaySound("RainLoop");
        proxy.FXRenderer.SpawnRainCloud();
        proxy.SuperBoostSystem.ResetProgress();
        proxy.GameController.LockInput(true);
        Tweens.Delay(CloudTime, () =>
        {
            WaitingForCompletion = false;
            ReleaseAllCoords();
        });
    }

    private void StopTweens()
    {
        foreach (Tween tween in _tweens)
            tween.Stop();

        _tweens.Clear();
    }
}

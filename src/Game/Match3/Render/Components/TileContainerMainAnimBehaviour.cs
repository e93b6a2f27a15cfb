/*
 * Saves work on resting tiles: entering the main state starts a timer, entering another state
 * cancels it, and when it runs out Sleep disables the animator.
 */
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Core.Routines;

namespace Tilewind.Match3.Render.Components;

/// <summary>Disables the animator of a resting tile after a while; playing an animation enables it again.</summary>
public sealed class TileContainerMainAnimBehaviour : QzvComponent
{
    /// <summary>A switch that keeps the state machine awake.</summary>
    public const string Executing = "Executing";

    private const float SecondsUntilSleep = 5;

    private Animator? _animator;
    private Tween? _timer;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _animator = SceneObject.Get<Animator>();
        if (_animator is null)
            return;

        _animator.StateEntered += OnStateEntered;
        // The current state was entered before the subscription, so it is passed on by hand;
        // otherwise a tile already at rest would not start its timer.
        OnStateEntered(_animator.State);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_animator is not null)
            _animator.StateEntered -= OnStateEntered;

        _timer?.Stop();
    }

    private void OnStateEntered(string state)
    {
        _timer?.Stop();
        _timer = state == Animator.MainState ? Rx.Invoke(SecondsUntilSleep, Sleep) : null;
    }

    private void Sleep(long tick)
    {
        // With the switch on, the tile is not put to sleep; the timer starts again for another 5
        // seconds.
        if (_animator is not { State: Animator.MainState } animator || animator.GetSwitch(Executing))
            OnStateEntered(Animator.MainState);
        else
            animator.Enabled = false;
    }
}

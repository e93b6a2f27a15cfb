/*
 * Shakes the board and makes its tiles fall when a level is lost by running out of moves. A shake
 * first waits out the delay from its settings, then a second overload moves the node and plays a
 * haptic. Both stages keep their tweens in shared fields so that OnSkip can end them, and a
 * dictionary remembers where each node belongs. The fall has a delay of its own, which OnSkip does
 * not reach.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Core.Routines;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.Board;

public sealed partial class GridController
{
    // A shake that another one cuts short must not leave its object beside its place.
    private readonly Dictionary<Transform, Vector3> _preShakePositions = [];
    private Tween? _delayTween;
    private Tween? _shakeTween;

    /// <summary>What shakes moves around the board; its reveal moves another object.</summary>
    private Transform ShakenTransform => Transform.Parent?.Parent ?? Transform;

    public void TweenShakeBoard(float overrideDuration, ShakeSettingsType shakeSettings) =>
        Shake(ShakenTransform, overrideDuration, shakeSettings);

    /// <summary>Ends what still shakes, as the player skips the show.</summary>
    public void OnSkip()
    {
        _delayTween?.Stop();
        _shakeTween?.Stop();
        _delayTween = null;
        _shakeTween = null;
    }

    private void Shake(Transform node, float overrideDuration, ShakeSettingsType type)
    {
        ShakeSettings settings = _m3Settings.GetShakeParams(type);
        // An override of 0 or less selects the duration from the settings: -1 gives
        // settings.Duration, while 0.3 gives 0.3.
        float duration = overrideDuration > 0 ? overrideDuration : settings.Duration;
        _delayTween = Rx.Invoke(settings.Delay, _ =>
        {
            _delayTween = null;
            // The node may have been destroyed or hidden while the delay ran.
            if (node.IsAlive() && node.SceneObject.ActiveInHierarchy)
                Shake(node, duration, settings);
        });
    }

    private void Shake(Transform node, float duration, ShakeSettings settings)
    {
        _shakeTween?.Stop();
        // TryAdd keeps the first place stored for a node. If that was (0, 0) and a new shake
        // catches the node at (5, -3), it still returns to (0, 0).
        _preShakePositions.TryAdd(node, node.LocalPosition);
        Vector3 rest = _preShakePositions[node];
        Shake shake = new(settings.Frequency, settings.VectorAngleSpread, _m3Settings.Snapping, _m3Settings.FadeOut);
        _shakeTween = node.ShakePosition(duration, new Vector3(settings.Amplitude, settings.Amplitude, 0), shake)
            .WhenStopped(() => node.LocalPosition = rest);
        _vibrations.PlayHaptic(ImpactPreset.HeavyImpact, allowMultiple: false);
    }

    private void OnLevelLoseByMoves(LevelExitFromOutOfMovesEvent message)
    {
        bool isReturning = message.IsDebug;
        Rx.Invoke(_m3Settings.GridFallAnim.StartDelay, _ => PlayFallGridOnGameLose(isReturning));
    }

    private void PlayFallGridOnGameLose(bool isReturning)
    {
        // The controller may be destroyed during the start delay. Without tiles the sound is left
        // out as well.
        if (Destroyed || _tileController.TileViews.Count == 0)
            return;

        foreach (TileView view in _tileController.TileViews)
            view.Animator.AnimateFallGridOnLevelLose(_m3Settings.GridFallAnim, isReturning);

        AudioProxy.PlaySound(_m3Settings.GridFallAnim.StartSoundFxUid);
    }
}

using System.Collections;
using System.Numerics;
using Tilewind.Match3.Render.Effects.Simple;

namespace Tilewind.Match3.Render.Effects.Creatures;

/// <summary>A cloud shoots from a skunk to the cell that it sprays.</summary>
public sealed class SkunkAttackEffect : ConfigurableEffectBase
{
    [Authored]
    internal Transform _movableTrail = null!;

    /// <summary>Seconds before the spray starts to move.</summary>
    [Authored]
    internal float _moveStartDelay = 0.05f;

    /// <summary>Seconds that the spray takes to reach its target.</summary>
    [Authored]
    internal float _moveDuration = 0.1f;

    [Authored]
    internal Vector3 _trailStartOffset;

    private Routine? _skunkFxRoutine;
    private Action? _callback;

    /// <summary>Starts the spray at a world position. The callback runs once, when it arrives or is released.</summary>
    public void SetupSkunkAttackEffect(Vector3 source, Action? callback)
    {
        End();
        _callback = callback;
        OnReleaseEvent -= OnReleaseFX;
        OnReleaseEvent += OnReleaseFX;
        _skunkFxRoutine = StartRoutine(MoveTrail(source + _trailStartOffset, Transform.Position));
    }

    private void OnReleaseFX() => End();

    private IEnumerator MoveTrail(Vector3 start, Vector3 end)
    {
        for (float time = 0; time < _moveStartDelay; time += FrameTime.Delta)
            yield return null;

        _movableTrail.SceneObject.SetActive(true);
        for (float time = 0; time < _moveDuration; time += FrameTime.Delta)
        {
            _movableTrail.Position = Vector3.Lerp(start, end, Math.Clamp(time / _moveDuration, 0, 1));
            yield return null;
        }

        _movableTrail.Position = end;
        _movableTrail.SceneObject.SetActive(false);
        _skunkFxRoutine = null;
        End();
    }

    private void End()
    {
        StopRoutine(_skunkFxRoutine);
        _skunkFxRoutine = null;
        Action? callback = _callback;
        _callback = null;
        callback?.Invoke();
    }
}

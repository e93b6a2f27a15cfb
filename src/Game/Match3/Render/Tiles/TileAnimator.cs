using System.Collections;
using Engine.Clips;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>Plays what a tile does as a whole: falling, settling, trembling, hinting and going.</summary>
public sealed partial class TileAnimator : QzvComponent, ITileAnimator
{
    private const float DestroySeconds = 0.2f;

    private TileView _view = null!;
    private AnimationProcess _process = null!;
    private Animator _animator = null!;

    public void Init()
    {
        _view = SceneObject.Get<TileView>()!;
        _animator = SceneObject.Get<Animator>()!;
        _process = new AnimationProcess(_animator);
    }

    public void Fall() => _process.Execute(StateType.Fall);

    public void Settle()
    {
        _animator.Speed = 1;
        _process.Execute(StateType.Settle);
    }

    public void Shake()
    {
        _animator.Speed = 1;
        _process.Execute(StateType.Shaking);
    }

    public void StopShaking()
    {
        _process.Finish(StateType.Shaking);
        _process.Execute(StateType.Settle);
    }

    public void StartShockwaveEffect(CardinalDirections direction)
    {
        if (_view.CanTileHaveAnimatedReactions)
            _process.Execute(StateType.Shockwave, direction);
    }

    public void StartSubtleShockwaveEffect()
    {
        if (_view.CanTileHaveAnimatedReactions)
            _process.Execute(StateType.SubtleShockwave);
    }

    public bool IsAnyPlaying(StateType mask) => _process.IsAnyPlaying(mask);

    public void SetAnimatorEnabled(bool isEnabled) => _animator.Enabled = isEnabled;

    /// <summary>A routine over the time in which the tile vanishes.</summary>
    public IEnumerator AnimateDestroy()
    {
        const TileLayerState Still = TileLayerState.Hen | TileLayerState.Gondola;
        if (!_view.CanTileHaveAnimatedReactions || (_view.LayerState & Still) != 0)
            yield break;

        _process.Execute(StateType.Destroy);
        yield return Wait.Seconds(DestroySeconds);
        _process.Finish(StateType.Destroy);
    }

    public void OnRelease()
    {
        _animator.Speed = 1;
        KillAnyTransformTweening();
    }

    [AnimationTriggered("Hint")]
    public void OnHintFinished() => _process.Finish(StateType.Hint);

    [AnimationTriggered("HorizontalShock")]
    [AnimationTriggered("VerticalShock")]
    [AnimationTriggered("DiagonalShock")]
    public void OnShockWaveFinished() => _process.Finish(StateType.Shockwave);

    [AnimationTriggered("SubtleShock")]
    public void OnSubtleShockWaveFinished() => _process.Finish(StateType.SubtleShockwave);

    [AnimationTriggered("Settle")]
    public void OnSettleFinished() => _process.Finish(StateType.Settle);

    private void RestAnimator()
    {
        _animator.ResetAllParameters();
        _animator.PlayMain();
        _process.Release();
    }
}

/*
 * Holds two tile views while a clip whirls them together, then reports the explosion and returns
 * to the pool. Setup borrows the views, the clip's end calls OnAnimationFinished, and the release
 * that follows runs OnRelease, which gives the views back and hides them.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Match3.Render.Effects.Combines;

/// <summary>Two colour bombs whirl into each other and blow up.</summary>
public sealed class BoltBoltCombineEffect : ActivePoolItem
{
    [Authored]
    internal Transform _firstTileHolder = null!;

    [Authored]
    internal Transform _secondTileHolder = null!;

    [Authored]
    internal SkeletonView[] _skeletalGraphics = [];

    private readonly List<BorrowedTileView> _borrowed = [];
    private Quaternion _initialRotation = Quaternion.Identity;
    private Action? _onExplosion;

    public void Setup(TileView? first, TileView? second, M3Settings settings, Action onExplosion)
    {
        foreach (SkeletonView graphic in _skeletalGraphics)
            graphic.SetSkin(settings.GetDiscoBallSkin());

        // Remembered so that OnRelease can undo any turning before the object is used again.
        _initialRotation = Transform.Rotation;
        _onExplosion = onExplosion;
        Borrow(first, _firstTileHolder);
        Borrow(second, _secondTileHolder);
    }

    /// <summary>Called by the clip when it ends.</summary>
    public void OnAnimationFinished()
    {
        Action? explosion = _onExplosion;
        // Cleared before the call, so a second end event cannot set off the explosion again.
        _onExplosion = null;
        explosion?.Invoke();
        SceneObject.Release();
    }

    public override void OnRelease()
    {
        base.OnRelease();
        // An effect released before its clip ends drops the callback without running it.
        _onExplosion = null;
        foreach (BorrowedTileView tile in _borrowed)
        {
            // Each view goes back to its old parent before it is hidden, so it does not stay under
            // the pooled effect.
            tile.GiveBack();
            tile.View.RunningBoltBoltAnimation = false;
            if (tile.View.IsAlive())
                tile.View.Hide();
        }

        _borrowed.Clear();
        Transform.Rotation = _initialRotation;
    }

    private void Borrow(TileView? view, Transform holder)
    {
        if (view is null)
            return;

        view.RunningBoltBoltAnimation = true;
        _borrowed.Add(new BorrowedTileView(view, holder));
    }
}

/*
 * Carries the views of a bomb and a line breaker through a clip, then puts them back and switches
 * them off. Setup fills the list of borrowed views, and OnRelease empties it for the next use.
 */
using Engine.Clips;
using Tilewind.Core.Pools;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Match3.Render.Effects.Combines;

/// <summary>A bomb and a line breaker fly into each other and vanish.</summary>
public sealed class BombLinebreakerCombineEffect : ActivePoolItem
{
    [Authored]
    internal Transform _firstTileHolder = null!;

    [Authored]
    internal Transform _secondTileHolder = null!;

    private readonly List<BorrowedTileView> _borrowed = [];
    private Animator? _animation;

    /// <summary>
    /// Both views must be present, as BorrowedTileView reads from them at once.
    /// </summary>
    public void Setup(TileView first, TileView second)
    {
        _borrowed.Add(new BorrowedTileView(first, _firstTileHolder));
        _borrowed.Add(new BorrowedTileView(second, _secondTileHolder));
    }

    /// <summary>Called by the clip when it ends.</summary>
    public void OnAnimationFinished() => SceneObject.Release();

    public override void OnInstantiate()
    {
        if (!_initialized)
            _animation = SceneObject.Get<Animator>();

        base.OnInstantiate();
    }

    public override void OnRelease()
    {
        // A destroyed effect skips the whole clean-up, views included.
        if (Destroyed)
            return;

        base.OnRelease();
        foreach (BorrowedTileView tile in _borrowed)
        {
            tile.GiveBack();
            // Comes after GiveBack, so the tile is back under its own parent when it disappears.
            if (tile.View.IsAlive())
                tile.View.SceneObject.SetActive(false);
        }

        _borrowed.Clear();
        if (!_initialized)
            _animation?.Rebind();
    }
}

/*
 * Moves a tile's view under an effect's holder and later undoes it. Creating the object is the
 * borrowing; GiveBack ends it.
 */
using System.Numerics;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Match3.Render.Effects.Combines;

/// <summary>A tile's view that an effect borrows, with the parent that it returns to.</summary>
internal sealed class BorrowedTileView
{
    private readonly Transform? _parent;
    private readonly Vector3 _localPosition;

    public BorrowedTileView(TileView view, Transform holder)
    {
        View = view;
        // Parent and position are read before SetParent, which changes both.
        _parent = view.Transform.Parent;
        _localPosition = view.Transform.LocalPosition;
        view.Animator.SetAnimatorEnabled(false);
        // Keeping the world place stops the tile from jumping as it changes parent.
        view.Transform.SetParent(holder, keepWorldPlace: true);
        view.MoveLayersOnTop();
    }

    public TileView View { get; }

    public void GiveBack()
    {
        if (!View.IsAlive())
            return;

        View.Transform.SetParent(_parent, keepWorldPlace: false);
        // Only the position is restored from memory; rotation and scale go back to their neutral
        // values.
        View.Transform.LocalPosition = _localPosition;
        View.Transform.LocalRotation = Quaternion.Identity;
        View.Transform.LocalScale = Vector3.One;
        View.MoveLayersToBottom();
        View.Animator.SetAnimatorEnabled(true);
    }
}

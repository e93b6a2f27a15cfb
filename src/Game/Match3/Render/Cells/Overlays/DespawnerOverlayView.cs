using System.Numerics;
using Engine.Motion;

namespace Tilewind.Match3.Render.Cells.Overlays;

/// <summary>Arrows that show where things leave the board.</summary>
public sealed class DespawnerOverlayView : CellOverlayView
{
    private const float SwingSeconds = 0.6f;

    /// <summary>How far the arrows move, as a share of the cell.</summary>
    [Authored]
    internal float _relativeDistance = 0.1f;

    /// <summary>How far below the cell's middle they start, as a share of the cell, so that no tile hides them.</summary>
    [Authored]
    internal float _distanceBelow = 0.3f;

    [Authored]
    internal WorldSprite[] _arrowImages = [];

    public override void Init(ICellLayer layer)
    {
        foreach (WorldSprite arrow in _arrowImages)
        {
            arrow.Transform.StopTweens();
            Vector3 start = new(0, -Rect.Size.Y * _distanceBelow, 0);
            arrow.Transform.LocalPosition = start;
            arrow.Size = Rect.Size;
            arrow.Alpha = 1;
            arrow.Order = layer.CurrentOrder;
            arrow.Transform.LocalMoveYTo(start.Y - (Rect.Size.Y * _relativeDistance), SwingSeconds)
                .WithEase(Ease.InOutSine)
                .Repeat(-1, LoopKind.BackAndForth);
        }

        base.Init(layer);
    }

    public override void Hide()
    {
        foreach (WorldSprite arrow in _arrowImages)
            arrow.Alpha = 0;

        base.Hide();
    }

    public override void Reveal(float time)
    {
        foreach (WorldSprite arrow in _arrowImages)
            arrow.FadeTo(1, time);

        base.Reveal(time);
    }

    public override void OnRelease()
    {
        foreach (WorldSprite arrow in _arrowImages)
            arrow.Transform.StopTweens();

        base.OnRelease();
    }
}

using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Engine.Values;

namespace Engine.Ui;

/// <summary>A drawable that fills its rectangle and can be touched there.</summary>
public abstract class UiGraphic : Drawable
{
    [Authored]
    private bool _catchesPointer = true;

    private Rect _shapeRect;

    public UiRect Rect => (UiRect)Transform;

    /// <summary>False lets touches through to what lies below.</summary>
    public bool CatchesPointer
    {
        get => _catchesPointer;
        set => _catchesPointer = value;
    }

    public sealed override bool FollowsCanvasOrder => true;

    /// <summary>Refines the hit test for shapes with holes. It is called only for points inside the rectangle.</summary>
    public virtual bool IsHit(Vector2 screenPoint) => true;

    protected internal override void Draw(IPainter painter, float alpha)
    {
        MatchShapeToRect();
        base.Draw(painter, alpha);
    }

    /// <summary>Rebuilds the shape when the rectangle's size has changed.</summary>
    protected void MatchShapeToRect()
    {
        Rect rect = Rect.Rect;
        if (rect == _shapeRect)
            return;

        _shapeRect = rect;
        ShapeChanged();
    }
}

using System.Numerics;
using Engine.Drawing;
using Engine.Scene;

namespace Engine.Ui;

/// <summary>A drawable that fills its rectangle and can be touched there.</summary>
public abstract class UiGraphic : Drawable
{
    [Authored]
    private bool _catchesPointer = true;

    public UiRect Rect => (UiRect)Transform;

    /// <summary>False lets touches through to what lies below.</summary>
    public bool CatchesPointer
    {
        get => _catchesPointer;
        set => _catchesPointer = value;
    }

    /// <summary>Asked only for points inside the rectangle; a shape with holes answers more exactly.</summary>
    public virtual bool IsHit(Vector2 screenPoint) => true;
}

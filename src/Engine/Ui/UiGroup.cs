using System.Numerics;
using Engine.Drawing;
using Engine.Scene;

namespace Engine.Ui;

/// <summary>Fades and locks a whole part of the interface.</summary>
public sealed class UiGroup : DrawScope
{
    [Authored]
    private float _alpha = 1;

    [Authored]
    private bool _interactable = true;

    [Authored]
    private bool _blocksPointer = true;

    public float Alpha
    {
        get => _alpha;
        set => _alpha = Math.Clamp(value, 0, 1);
    }

    /// <summary>False disables all controls inside; they still block touches.</summary>
    public bool Interactable
    {
        get => _interactable;
        set => _interactable = value;
    }

    /// <summary>False lets touches through to what lies below.</summary>
    public bool BlocksPointer
    {
        get => _blocksPointer;
        set => _blocksPointer = value;
    }

    public override float ContentAlpha => _alpha;

    protected internal override bool LetsThrough(Vector2 screenPoint) => _blocksPointer;
}

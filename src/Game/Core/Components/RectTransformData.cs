using System.Numerics;

namespace Tilewind.Core.Components;

/// <summary>The place and size of a rectangle, to be set again later.</summary>
public sealed record RectTransformData
{
    public Vector3 LocalPosition { get; set; }

    public Vector3 LocalScale { get; set; }

    public Vector2 SizeDelta { get; set; }

    public Vector2 AnchorMin { get; set; }

    public Vector2 AnchorMax { get; set; }

    public Vector2 AnchoredPosition { get; set; }

    public Vector2 Pivot { get; set; }
}

namespace Tilewind.Ui.Widgets.Images;

/// <summary>Slants the graphic on the same object.</summary>
public sealed class UIShearEffect : ShapeModifier
{
    /// <summary>How far a vertex moves to the right for each unit of its height.</summary>
    [Authored]
    internal float shear;

    protected override void Modify(DrawShape shape)
    {
        foreach (ref DrawVertex vertex in shape.Vertices)
            vertex.Position.X += vertex.Position.Y * shear;
    }
}

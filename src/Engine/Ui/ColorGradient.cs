using Engine.Values;

namespace Engine.Ui;

/// <summary>Two colours between which a graphic changes from its top to its foot.</summary>
public readonly record struct ColorGradient(Tint Top, Tint Foot)
{
    public ColorGradient(Tint color)
        : this(color, color)
    {
    }
}

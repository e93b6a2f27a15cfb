using System.Runtime.CompilerServices;

namespace Engine.Clips;

/// <summary>Where and how one part stands, relative to its place at rest.</summary>
public struct PartPose
{
    public static readonly PartPose Rest = new() { ScaleX = 1, ScaleY = 1, Alpha = 1, Shown = 1 };

    public float X;
    public float Y;
    public float ScaleX;
    public float ScaleY;
    public float Angle;
    public float Alpha;
    public float Glow;
    public float Shown;

    public float this[PartValue which]
    {
        readonly get => Unsafe.Add(ref Unsafe.AsRef(in X), (int)which);
        set => Unsafe.Add(ref X, (int)which) = value;
    }
}

namespace Tilewind.Match3.Render.Tiles;

/// <summary>The rows between which a new tile fades in as it falls.</summary>
internal readonly record struct FadeInControlPair(float FadeInStartY, float FadeInEndY)
{
    public static readonly FadeInControlPair Off = new(-1, -1);

    public float Delta => FadeInEndY - FadeInStartY;
}

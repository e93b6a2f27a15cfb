namespace Engine.Ui.Layout;

/// <summary>The size that an element needs along one axis.</summary>
/// <param name="Min">The smallest size that it accepts.</param>
/// <param name="Preferred">The size that it gets if there is room.</param>
/// <param name="Flexible">Its share of the room that is left once all have their preferred size.</param>
public readonly record struct Needs(float Min, float Preferred, float Flexible)
{
    public static Needs Largest(Needs a, Needs b) =>
        new(MathF.Max(a.Min, b.Min), MathF.Max(a.Preferred, b.Preferred), MathF.Max(a.Flexible, b.Flexible));
}

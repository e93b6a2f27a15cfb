namespace Engine.Ui.Layout;

/// <summary>How much room something asks for along one axis.</summary>
/// <param name="Min">It never gets less.</param>
/// <param name="Preferred">What it would like.</param>
/// <param name="Flexible">Its share of the room that is left once all have their preferred size.</param>
public readonly record struct Needs(float Min, float Preferred, float Flexible)
{
    public static Needs Largest(Needs a, Needs b) =>
        new(MathF.Max(a.Min, b.Min), MathF.Max(a.Preferred, b.Preferred), MathF.Max(a.Flexible, b.Flexible));
}

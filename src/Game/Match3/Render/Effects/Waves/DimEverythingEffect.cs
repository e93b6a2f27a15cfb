namespace Tilewind.Match3.Render.Effects.Waves;

/// <summary>Darkens the whole board.</summary>
public sealed class DimEverythingEffect : BoardWideEffect<DimEverythingEffect>
{
    public static void StopDim() => StopActive();

    public override void Play()
    {
        base.Play();

        // Draw below the other effects, so that the lightning is not dimmed.
        Transform.MoveToBack();
    }
}

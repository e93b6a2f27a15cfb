namespace Tilewind.Match3.Render.Effects.Waves;

/// <summary>Darkens the whole board.</summary>
public sealed class DimEverythingEffect : BoardWideEffect<DimEverythingEffect>
{
    public static void StopDim() => StopActive();

    public override void Play()
    {
        base.Play();

        // Lightning lights up the dark.
        Transform.MoveToBack();
    }
}

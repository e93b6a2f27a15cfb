namespace Tilewind.Match3.Render.Effects.Waves;

/// <summary>Rain over the board.</summary>
public sealed class RainEffect : BoardWideEffect<RainEffect>
{
    public static void StopRain() => StopActive();
}

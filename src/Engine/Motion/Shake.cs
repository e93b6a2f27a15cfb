using System.Numerics;

namespace Engine.Motion;

/// <summary>The parameters of a shake.</summary>
public readonly record struct Shake(int Vibrato, float Randomness = 90, bool Snap = false, bool FadeOut = true)
{
    private const int DefaultVibrato = 10;

    public Shake()
        : this(DefaultVibrato)
    {
    }

    internal Vector3 Strength { get; init; }

    internal ShakeTrack Build(double seconds)
    {
        // A default value skips the constructor, so give it the usual settings.
        Shake shake = Vibrato == 0 ? new Shake() with { Strength = Strength } : this;
        return ShakeTrack.Random(shake, seconds);
    }
}

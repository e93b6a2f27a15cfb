namespace Tilewind.Match3.Render.Effects.Creatures;

/// <summary>The flag that a gondola has reached.</summary>
public sealed class GondolaFlagEffect : AppearEffect
{
    public GondolaFlagEffect()
    {
        _animationStartName = "intro";
    }
}

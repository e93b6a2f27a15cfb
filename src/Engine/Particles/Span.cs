using Engine.Values;

namespace Engine.Particles;

/// <summary>Two numbers between which chance chooses.</summary>
public readonly record struct Span(float From, float To)
{
    public static implicit operator Span(float value) => new(value, value);

    public static implicit operator Span((float From, float To) values) => new(values.From, values.To);

    internal float Pick() => From == To ? From : ShowRandom.Between(From, To);
}

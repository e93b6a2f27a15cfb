using Engine.Values;

namespace Engine.Particles;

/// <summary>A range from which a value is drawn at random.</summary>
public readonly record struct Span(float From, float To)
{
    public static implicit operator Span(float value) => new(value, value);

    public static implicit operator Span((float From, float To) values) => new(values.From, values.To);

    internal float Pick() => From == To ? From : ShowRandom.Between(From, To);
}

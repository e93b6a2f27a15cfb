using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// A named way to colour pictures, with numbers that may change at any time. Drawables that share one change together.
/// </summary>
public sealed class DrawEffect(string name)
{
    private readonly Dictionary<string, Vector4> _values = [];

    public string Name { get; } = name;

    public IReadOnlyDictionary<string, Vector4> Values => _values;

    /// <summary>A parameter by its name; zero until it is set.</summary>
    public Vector4 this[string parameter]
    {
        get => _values.GetValueOrDefault(parameter);
        set => _values[parameter] = value;
    }

    public DrawEffect Copy()
    {
        var copy = new DrawEffect(Name);
        foreach ((string parameter, Vector4 value) in _values)
            copy._values[parameter] = value;

        return copy;
    }
}

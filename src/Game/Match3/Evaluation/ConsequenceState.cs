using System.Globalization;

namespace Tilewind.Match3.Evaluation;

/// <summary>How much each consequence of a move counts.</summary>
public sealed class ConsequenceState
{
    private readonly Dictionary<ConsequenceType, float> _components;

    public ConsequenceState()
        : this([])
    {
    }

    private ConsequenceState(Dictionary<ConsequenceType, float> components) => _components = components;

    public IEnumerable<(ConsequenceType Type, float Value)> TuplesEnum =>
        _components.Select(static component => (component.Key, component.Value));

    /// <summary>The squared distance over all consequences; one that a state lacks counts 0.</summary>
    public static float SqrDistanceBetween(ConsequenceState a, ConsequenceState b)
    {
        float sum = 0;
        foreach (ConsequenceType type in Enum.GetValues<ConsequenceType>())
        {
            float difference = a.Get(type) - b.Get(type);
            sum += difference * difference;
        }

        return sum;
    }

    /// <summary>Adds a value; a second one for the same consequence is an error.</summary>
    public void Add(ConsequenceType type, float value) => _components.Add(type, value);

    public bool HasKey(ConsequenceType type) => _components.ContainsKey(type);

    public float Get(ConsequenceType type) => _components.GetValueOrDefault(type);

    /// <summary>Changes a value that is there already.</summary>
    public void Replace(ConsequenceType type, float value)
    {
        if (HasKey(type))
            _components[type] = value;
    }

    public ConsequenceState Clone() => new(new Dictionary<ConsequenceType, float>(_components));

    public void FillMissingWith(float value)
    {
        foreach (ConsequenceType type in Enum.GetValues<ConsequenceType>())
            _components.TryAdd(type, value);
    }

    public override string ToString() => string.Join(
        '\n',
        _components.Select(
            static component => string.Create(CultureInfo.InvariantCulture, $"{component.Key} : {component.Value}")));
}

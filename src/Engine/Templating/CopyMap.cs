using Engine.Scene;

namespace Engine.Templating;

/// <summary>Remembers what became of each object while a part of the scene is copied.</summary>
internal sealed class CopyMap
{
    private readonly Dictionary<object, object> _copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component From, Component To)> _components = [];

    public void Add(object from, object to) => _copies.Add(from, to);

    public void AddComponent(Component from, Component to)
    {
        _copies.Add(from, to);
        _components.Add((from, to));
    }

    /// <summary>Gives the copied components their fields, now that whatever those may refer to exists.</summary>
    public void FillComponents()
    {
        foreach ((Component from, Component to) in _components)
            CopyPlan.Of(from.GetType()).CopyFields(from, to, this);
    }

    public void Clear()
    {
        _copies.Clear();
        _components.Clear();
    }

    /// <summary>
    /// What the copy holds where the original holds this value: the copy of what was copied too, a new list for a list, and
    /// the value itself for everything outside.
    /// </summary>
    public object? Follow(object? value)
    {
        if (value is null or string)
            return value;

        if (_copies.TryGetValue(value, out object? copy))
            return copy;

        return value is EngineObject ? value : CopyPlan.Of(value.GetType()).CopyValue(value, this);
    }
}

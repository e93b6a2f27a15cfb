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
    /// Maps a field value to its counterpart in the copy. Copied objects map to their copies, lists to new lists, and references
    /// outside the copied tree stay as they are.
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

using Engine.Scene;

namespace Engine.Loop;

/// <summary>Components that want one kind of call each frame, in step order and then creation order.</summary>
internal sealed class HookList
{
    private readonly List<Component> _components = [];
    private readonly List<Component> _added = [];
    private bool _hasDestroyed;

    public void Add(Component component) => _added.Add(component);

    public void NoteDestroyed() => _hasDestroyed = true;

    /// <summary>The list to walk now. Whatever is added meanwhile waits for the next walk.</summary>
    public List<Component> Current()
    {
        if (_hasDestroyed)
        {
            _hasDestroyed = false;
            _components.RemoveAll(static component => component.Destroyed);
            _added.RemoveAll(static component => component.Destroyed);
        }

        if (_added.Count > 0)
            Merge();

        return _components;
    }

    private void Merge()
    {
        foreach (Component component in _added)
        {
            int place = _components.Count;
            while (place > 0 && _components[place - 1].Hooks.Order > component.Hooks.Order)
                place--;

            _components.Insert(place, component);
        }

        _added.Clear();
    }
}

namespace Tilewind.Core.Containers;

/// <summary>Makes objects by constructor callbacks that were registered under keys.</summary>
public class Factory<TKey, T>
    where TKey : notnull
{
    private readonly Dictionary<TKey, FactoryElement> _constructors = [];

    public void Register<TV>(TKey key, Func<TV?, T> constructor) =>
        AddConstructor(key, new FactoryElement1<T, TV>(constructor));

    public void Register<TV, TV1>(TKey key, Func<TV?, TV1?, T> constructor) =>
        AddConstructor(key, new FactoryElement2<T, TV, TV1>(constructor));

    public bool IsRegistered(TKey key) => _constructors.ContainsKey(key);

    /// <summary>A new object, or nothing for an unknown key.</summary>
    public T? Create<TV>(TKey key, TV argument) =>
        _constructors.TryGetValue(key, out FactoryElement? element) ? element.Create<T, TV>(argument) : default;

    /// <summary>A new object, or nothing for an unknown key.</summary>
    public T? Create<TV, TV1>(TKey key, TV argument, TV1 argument1) =>
        _constructors.TryGetValue(key, out FactoryElement? element) ? element.Create<T, TV, TV1>(argument, argument1) : default;

    private void AddConstructor(TKey key, FactoryElement element) => _constructors[key] = element;
}

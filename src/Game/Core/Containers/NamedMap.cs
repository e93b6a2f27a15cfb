using System.Reflection;

namespace Tilewind.Core.Containers;

/// <summary>Finds items by their public field "Name".</summary>
public sealed class NamedMap<T>
    where T : class, new()
{
    private static readonly FieldInfo? s_nameField = typeof(T).GetField("Name");
    private static readonly IComparer<T> s_byName = Comparer<T>.Create(CompareNames);

    private readonly List<T> _list;

    public NamedMap(IEnumerable<T> range)
    {
        _list = [.. range];
        _list.Sort(s_byName);
    }

    public static string? GetName(T obj) => (string?)s_nameField?.GetValue(obj);

    /// <summary>Adds an item at the end: items must come in the order of their names.</summary>
    public void Add(T item) => _list.Add(item);

    /// <summary>The item of that name; an item without a name when there is none.</summary>
    public T? BinarySearch(string name)
    {
        if (s_nameField is null)
        {
            ReportMissingField();
            return null;
        }

        T probe = new();
        s_nameField.SetValue(probe, name);
        int index = _list.BinarySearch(probe, s_byName);
        if (index >= 0)
            return _list[index];

        s_nameField.SetValue(probe, null);
        return probe;
    }

    private static int CompareNames(T one, T other)
    {
        if (s_nameField is not null)
            return string.Compare(GetName(one), GetName(other), StringComparison.InvariantCulture);

        ReportMissingField();
        return 0;
    }

    private static void ReportMissingField() => EngineLog.Error($"Name FieldInfo not found for {typeof(T).Name}");
}

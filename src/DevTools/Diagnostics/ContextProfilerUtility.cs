using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using Tilewind.App.Contexts;

namespace Tilewind.DevTools.Diagnostics;

/// <summary>Finds leaks: it walks the game's objects from a component and reports the fields that still hold a context.</summary>
public sealed class ContextProfilerUtility
{
    private const BindingFlags AllFields =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly HashSet<object> _visited = new(ReferenceEqualityComparer.Instance);
    private readonly List<string> _path;
    private readonly string _rootName;
    private readonly string _searchPattern;
    private readonly ISet<Type> _foundTypes;

    private ContextProfilerUtility(Component root, string searchPattern, ISet<Type> foundTypes)
    {
        _path = [root.GetType().Name];
        _rootName = root.SceneObject.Name;
        _searchPattern = searchPattern;
        _foundTypes = foundTypes;
    }

    /// <param name="searchPattern">A part of the type name of the contexts to report.</param>
    /// <param name="foundTypes">Gains the types that hold one. Those already in it are not searched.</param>
    public static void LogAllActiveContextReferences(Component root, string searchPattern, ISet<Type> foundTypes) =>
        new ContextProfilerUtility(root, searchPattern, foundTypes).Walk(root);

    private static bool IsGameType([NotNullWhen(true)] Type? type) => type?.Assembly == typeof(IContext).Assembly;

    private void Walk(object? holder)
    {
        if (holder is null || _foundTypes.Contains(holder.GetType()) || !IsGameType(holder.GetType()) || !_visited.Add(holder))
            return;

        for (Type? type = holder.GetType(); IsGameType(type); type = type.BaseType)
        {
            // A boxed value is a new object at every reading, so a static one of its own type would never end the walk.
            foreach (FieldInfo field in
                type.GetFields(AllFields).Where(static field => !(field.IsStatic && field.FieldType.IsValueType)))
            {
                if (field.GetValue(holder) is not { } value)
                    continue;

                _path.Add($"{field.Name}<color=orange>(({value.GetType().Name}))</color>");
                Inspect(holder, field, value);
                _path.RemoveAt(_path.Count - 1);
            }
        }
    }

    private void Inspect(object holder, FieldInfo field, object value)
    {
        if (typeof(IContext).IsAssignableFrom(field.FieldType))
        {
            if (value.GetType().Name.Contains(_searchPattern, StringComparison.Ordinal))
                Report(holder.GetType(), field, value);
        }
        else if ((value as IList ?? (value as IDictionary)?.Values) is { } items)
        {
            foreach (object? item in items)
                Walk(item);
        }

        Walk(value);
    }

    private void Report(Type holderType, FieldInfo field, object context)
    {
        _foundTypes.Add(holderType);
        EngineLog.Warning($"Field <color=green>{field.Name}</color> of parent {holderType.Name} "
            + $"at go <color=yellow>{_rootName}</color> and path <color=blue>{string.Join('/', _path)}</color> "
            + $"is non-null <color=red>{context.GetType().FullName}</color>");
    }
}

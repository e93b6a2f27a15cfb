using System.Collections.Concurrent;
using System.Reflection;
using Engine.Loop;
using Engine.Scene;

namespace Engine.Clips;

/// <summary>The methods of a component type that clips can call by name.</summary>
internal sealed class ClipCalls
{
    private const BindingFlags AnyMethod =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, ClipCalls> s_byType = new();

    private readonly Dictionary<string, MethodInfo> _methods = [];
    private readonly Dictionary<string, List<string>> _awaited = new(StringComparer.OrdinalIgnoreCase);

    private ClipCalls(Type type)
    {
        for (Type? level = type; level is not null && level != typeof(Component); level = level.BaseType)
        {
            foreach (MethodInfo method in level.GetMethods(AnyMethod))
                Add(method);
        }
    }

    public static ClipCalls Of(Component component) => s_byType.GetOrAdd(component.GetType(), static type => new ClipCalls(type));

    /// <summary>The methods that play waits for when this clip runs.</summary>
    public IReadOnlyList<string> AwaitedOf(string clip) => _awaited.TryGetValue(clip, out List<string>? methods) ? methods : [];

    /// <summary>Calls the method of that name, with the mark's text or number if it takes one.</summary>
    public void Call(Component component, ClipMark mark)
    {
        if (!_methods.TryGetValue(mark.Call, out MethodInfo? method))
            return;

        ParameterInfo[] parameters = method.GetParameters();
        object?[] arguments = parameters.Length == 0 ? [] : [Argument(parameters[0].ParameterType, mark)];
        GameLoop.Guard(() => method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, arguments, null), component);
    }

    private static object Argument(Type type, ClipMark mark)
    {
        if (type == typeof(string))
            return mark.Text;

        if (type == typeof(float))
            return mark.Number;

        return type == typeof(int) ? mark.Count : mark;
    }

    private void Add(MethodInfo method)
    {
        ParameterInfo[] parameters = method.GetParameters();
        Type[] possible = [typeof(string), typeof(float), typeof(int), typeof(ClipMark)];
        if (parameters.Length > 1 || (parameters.Length == 1 && !possible.Contains(parameters[0].ParameterType)))
            return;

        if (!_methods.TryAdd(method.Name, method))
            return;

        foreach (AnimationTriggeredAttribute trigger in method.GetCustomAttributes<AnimationTriggeredAttribute>())
        {
            if (!_awaited.TryGetValue(trigger.Clip, out List<string>? methods))
                _awaited[trigger.Clip] = methods = [];

            methods.Add(method.Name);
        }
    }
}

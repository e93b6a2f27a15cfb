using System.Collections.Concurrent;
using System.Reflection;
using Engine.Loop;
using Engine.Scene;

namespace Engine.Clips;

/// <summary>Calls methods of components by the names that clips give.</summary>
/// <remarks>It only looks up methods that are called: the others would cost megabytes.</remarks>
internal static class ClipCalls
{
    private const BindingFlags AnyMethod =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Type[] s_argumentTypes = [typeof(string), typeof(float), typeof(int), typeof(ClipMark)];
    private static readonly ConcurrentDictionary<(Type Type, string Name), MethodInfo?> s_methods = new();

    /// <summary>Calls the component's method of that name, if it has one. It may take the mark's text or number.</summary>
    public static void Call(Component component, ClipMark mark)
    {
        if (s_methods.GetOrAdd((component.GetType(), mark.Call), static key => Find(key.Type, key.Name)) is not { } method)
            return;

        ParameterInfo[] parameters = method.GetParameters();
        object?[] arguments = parameters.Length == 0 ? [] : [Argument(parameters[0].ParameterType, mark)];
        GameLoop.Guard(() => method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, arguments, null), component);
    }

    private static MethodInfo? Find(Type type, string name)
    {
        for (Type? level = type; level is not null && level != typeof(Component); level = level.BaseType)
        {
            IEnumerable<MethodInfo> methods = level.GetMember(name, MemberTypes.Method, AnyMethod).Cast<MethodInfo>();
            if (methods.FirstOrDefault(CanBeCalled) is { } method)
                return method;
        }

        return null;
    }

    private static bool CanBeCalled(MethodInfo method)
    {
        ParameterInfo[] parameters = method.GetParameters();
        return parameters.Length == 0 || (parameters.Length == 1 && s_argumentTypes.Contains(parameters[0].ParameterType));
    }

    private static object Argument(Type type, ClipMark mark)
    {
        if (type == typeof(string))
            return mark.Text;

        if (type == typeof(float))
            return mark.Number;

        return type == typeof(int) ? mark.Count : mark;
    }
}

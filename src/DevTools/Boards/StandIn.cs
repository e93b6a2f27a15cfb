using System.Reflection;

namespace Tilewind.DevTools.Boards;

/// <summary>
/// A no-op proxy for a service that a stand-alone board does not need. It completes callbacks and tasks at once.
/// </summary>
public class StandIn : DispatchProxy
{
    private object[] _answers = [];

    /// <param name="answers">The values that members return, chosen by their return type.</param>
    public static T For<T>(params object[] answers)
        where T : class
    {
        T made = Create<T, StandIn>();
        ((StandIn)(object)made)._answers = answers;
        return made;
    }

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
    {
        bool isListenerLeaving = targetMethod!.Name.StartsWith("remove_", StringComparison.Ordinal);
        foreach (object? arg in isListenerLeaving ? [] : args ?? [])
            (arg as Action)?.Invoke();

        Type type = targetMethod.ReturnType;
        if (type == typeof(void))
            return null;

        if (type == typeof(Task))
            return Task.CompletedTask;

        return Array.Find(_answers, type.IsInstanceOfType) ?? (type.IsValueType ? Activator.CreateInstance(type) : null);
    }
}

using System.Reflection;

namespace Tilewind.Desktop.Gallery;

/// <summary>Takes the place of a service that a still sheet doesn't need: it does nothing and knows nothing.</summary>
internal class StandIn : DispatchProxy
{
    public static T For<T>()
        where T : class =>
        Create<T, StandIn>();

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
    {
        Type type = targetMethod!.ReturnType;
        return type.IsValueType && type != typeof(void) ? Activator.CreateInstance(type) : null;
    }
}

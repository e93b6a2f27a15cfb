/*
 * Finds by reflection which hooks a component type overrides and keeps the answer per type, so
 * later lookups through Of skip the reflection. The constructor fills all flags once, and they
 * don't change afterwards.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Scene;

/// <summary>Which hooks a component type overrides, so that a frame only calls code that exists.</summary>
internal sealed class ComponentHooks
{
    private const BindingFlags HookFlags = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public;

    private static readonly ConcurrentDictionary<Type, ComponentHooks> s_byType = new();

    private ComponentHooks(Type type)
    {
        Frame = Overrides(type, "OnFrame");
        LateFrame = Overrides(type, "OnLateFrame");
        FixedStep = Overrides(type, "OnFixedStep");
        RectChanged = Overrides(type, "OnRectChanged");
        ChildrenChanged = Overrides(type, "OnChildrenChanged");
        Order = type.GetCustomAttribute<StepOrderAttribute>(inherit: true)?.Order ?? 0;
    }

    public bool Frame { get; }

    public bool LateFrame { get; }

    public bool FixedStep { get; }

    public bool RectChanged { get; }

    public bool ChildrenChanged { get; }

    public int Order { get; }

    public static ComponentHooks Of(Type type) => s_byType.GetOrAdd(type, static found => new ComponentHooks(found));

    /// <summary>
    /// GetMethod returns the most derived version, so an override in an intermediate base class
    /// counts too. Component must declare each hook without parameters, or the lookup yields null
    /// and throws.
    /// </summary>
    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, HookFlags, Type.EmptyTypes)!.DeclaringType != typeof(Component);
}

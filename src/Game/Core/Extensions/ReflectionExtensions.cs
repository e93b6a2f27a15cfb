/*
 * Calls methods and reads or writes fields and properties that are known only by name, and answers
 * small questions about types and attributes. Every access searches the runtime type of the target
 * anew, through FindMethod for calls and FindMember for values; nothing is cached. A name that
 * isn't found raises a missing-method or missing-member exception.
 */
using System.Reflection;

namespace Tilewind.Core.Extensions;

/// <summary>Reaches members of an object by their names. Of several with one name the first listed counts.</summary>
public static class ReflectionExtensions
{
    /// <summary>
    /// Static members are left out. Private members declared in a base class aren't listed for a
    /// derived type either, so they can't be reached through a derived object.
    /// </summary>
    private const BindingFlags InstanceMembers = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static void Invoke(this object target, string methodName) => target.Invoke(methodName, []);

    /// <summary>
    /// The arguments play no part in choosing an overload; they must fit the first method of that
    /// name. DoNotWrapExceptions lets an exception of the called method arrive as itself, not
    /// inside a TargetInvocationException.
    /// </summary>
    public static void Invoke(this object target, string methodName, object?[] arguments) =>
        FindMethod(target, methodName).Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);

    /// <summary>
    /// The cast unboxes, so T must match exactly: an int result can't be taken as long.
    /// </summary>
    public static T InvokeWithResult<T>(this object target, string methodName, object?[] arguments) =>
        (T)FindMethod(target, methodName).Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null)!;

    /// <summary>The value of a field or property.</summary>
    public static T Get<T>(this object target, string memberName) => FindMember(target, memberName) switch
    {
        FieldInfo field => (T)field.GetValue(target)!,
        PropertyInfo property => (T)property.GetValue(target, BindingFlags.DoNotWrapExceptions, null, null, null)!,
        _ => throw NoMember(target, memberName),
    };

    /// <summary>Sets a field or property.</summary>
    public static void Set(this object target, object? value, string memberName)
    {
        switch (FindMember(target, memberName))
        {
            case FieldInfo field:
                field.SetValue(target, value);
                break;
            case PropertyInfo property:
                property.SetValue(target, value, BindingFlags.DoNotWrapExceptions, null, null, null);
                break;
            // Also reached when the name belongs to a method or event, since FindMember looks
            // through all kinds of members.
            default:
                throw NoMember(target, memberName);
        }
    }

    /// <summary>Returns the number of base classes of the type.</summary>
    public static int GetInheritanceDepth(this Type type)
    {
        // Object gives 0, a class directly below it 1; an interface has no base type and gives 0.
        int depth = 0;
        for (Type? above = type.BaseType; above is not null; above = above.BaseType)
            depth++;

        return depth;
    }

    /// <summary>The first such attribute; a member without one is an error.</summary>
    public static T GetFirstCustomAttribute<T>(this MemberInfo member, bool inherit)
        where T : Attribute =>
        member.GetCustomAttributes<T>(inherit).First();

    private static MethodInfo FindMethod(object target, string name) =>
        Array.Find(target.GetType().GetMethods(InstanceMembers), method => method.Name == name)
        ?? throw new MissingMethodException($"Can't find method with name {name} is type {target.GetType().Name}");

    private static MemberInfo? FindMember(object target, string name) =>
        Array.Find(target.GetType().GetMembers(InstanceMembers), member => member.Name == name);

    private static MissingMemberException NoMember(object target, string name) =>
        new($"Can't find member with name {name} is type {target.GetType().Name}");
}

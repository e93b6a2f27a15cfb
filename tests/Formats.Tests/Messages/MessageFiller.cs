/*
 * Builds test values by reflection. Create chooses a value by type and hands objects to Fill,
 * which adds two entries to a dictionary or list and then sets the stored members through Create
 * again, so the calls descend through the whole message. The types must not contain themselves
 * through stored members, or the descent has no end.
 */
using System.Collections;
using System.Reflection;
using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Tests.Messages;

/// <summary>
/// Makes messages and object forms of tables in which every stored member, down to the last, differs from its default.
/// </summary>
internal sealed class MessageFiller
{
    /// <summary>
    /// Raised at the start of each Create, so the first number is 1 and not the default 0, and the
    /// two keys of a dictionary of texts differ.
    /// </summary>
    private int _lastNumber;

    public object Create(Type type)
    {
        int number = ++_lastNumber;

        if (type == typeof(string))
            return $"text {number}";

        if (type == typeof(bool))
            return true;

        if (type.IsEnum)
            return Enum.ToObject(type, 1);

        if (type.IsPrimitive)
            return type == typeof(char) ? (char)number : Convert.ChangeType(number, type);

        if (type.IsArray)
            return CreateArray(type.GetElementType()!);

        // The properties of a pair can't be set, so both parts go through its constructor.
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(KeyValuePair<,>))
            return Activator.CreateInstance(type, Create(type.GenericTypeArguments[0]), Create(type.GenericTypeArguments[1]))!;

        object value = Activator.CreateInstance(type)!;
        Fill(value);
        return value;
    }

    private Array CreateArray(Type element)
    {
        var array = Array.CreateInstance(element, 2);
        array.SetValue(Create(element), 0);
        array.SetValue(Create(element), 1);
        return array;
    }

    private void Fill(object value)
    {
        if (value is IDictionary dictionary)
        {
            // Containers of the former configuration derive from the dictionary.
            Type container = value.GetType();
            Type[] types = (container.IsGenericType ? container : container.BaseType!).GenericTypeArguments;
            dictionary.Add(Create(types[0]), Create(types[1]));
            dictionary.Add(Create(types[0]), Create(types[1]));
        }
        else if (value is IList list)
        {
            list.Add(Create(value.GetType().GenericTypeArguments[0]));
            list.Add(Create(value.GetType().GenericTypeArguments[0]));
        }

        // Climbs to a base class only if that class names this type in a SubType attribute;
        // otherwise the base members aren't stored and keep their defaults.
        for (Type? type = value.GetType(); type != null; type = IsSubType(type) ? type.BaseType : null)
            FillMembers(value, type);
    }

    private void FillMembers(object value, Type type)
    {
        const BindingFlags Declared = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

        foreach (MemberInfo member in type.GetMembers(Declared).Where(IsStored))
        {
            // Methods and constructors of the FBConfig namespace pass IsStored as well and match
            // neither case.
            if (member is PropertyInfo property)
                property.SetValue(value, Create(property.PropertyType));
            else if (member is FieldInfo field)
                field.SetValue(value, Create(field.FieldType));
        }
    }

    /// <summary>
    /// Table classes count by their namespace alone and need no Field attribute.
    /// </summary>
    private static bool IsStored(MemberInfo member) =>
        member.IsDefined(typeof(FieldAttribute)) || member.DeclaringType!.Namespace == nameof(FBConfig);

    private static bool IsSubType(Type type) =>
        type.BaseType!.GetCustomAttributes<SubTypeAttribute>(inherit: false).Any(subType => subType.Type == type);
}

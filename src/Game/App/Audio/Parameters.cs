/*
 * Keeps optional named values in five dictionaries, one per value type, each null until the first
 * value of that type is added. The public members for each type are thin wrappers: getters and
 * adders pass their dictionary to the generic Get and Add, while removal and presence checks act
 * on it directly. Emptying a dictionary does not set it back to null, so code that looks for
 * content has to accept both null and a count of 0. ToJson and ToString write out all five.
 */
using System.Text;
using System.Text.Json;
using Tilewind.Core.Serialization;

namespace Tilewind.App.Audio;

/// <summary>Named values, stored separately by type, so a string and a number may share a name.</summary>
public sealed class Parameters
{
    /// <summary>
    /// Null values may be stored, so a name can be present here and still read as null.
    /// </summary>
    private Dictionary<string, string?>? _stringData;
    private Dictionary<string, int>? _integerData;
    private Dictionary<string, float>? _floatData;
    private Dictionary<string, bool>? _booleanData;
    private Dictionary<string, object?>? _objectData;

    public bool IsEmpty() =>
        IsEmpty(_stringData) && IsEmpty(_integerData) && IsEmpty(_floatData) && IsEmpty(_booleanData) && IsEmpty(_objectData);

    public void ClearAll()
    {
        _stringData?.Clear();
        _integerData?.Clear();
        _floatData?.Clear();
        _booleanData?.Clear();
        _objectData?.Clear();
    }

    /// <summary>
    /// The shared options are copied to switch on indenting, because changing them in place would
    /// affect their other users and fails once they have been used to serialize.
    /// </summary>
    public string ToJson() => JsonSerializer.Serialize(
        new
        {
            Strings = _stringData,
            Integers = _integerData,
            Floats = _floatData,
            Booleans = _booleanData,
            Objects = _objectData,
        },
        new JsonSerializerOptions(GameJson.Options) { WriteIndented = true });

    public override string ToString()
    {
        StringBuilder text = new();
        text.AppendLine($"Type :[{nameof(Parameters)}]").AppendLine("------------");
        Describe(text, TypeName.String, _stringData);
        Describe(text, TypeName.Integer, _integerData);
        Describe(text, TypeName.Float, _floatData);
        Describe(text, TypeName.Boolean, _booleanData);
        Describe(text, TypeName.Object, _objectData);
        return text.ToString();
    }

    private static bool IsEmpty<T>(Dictionary<string, T>? data) => data is null or { Count: 0 };

    /// <summary>
    /// For the value types T? is simply T, so a missing int comes back as 0 and not as null.
    /// </summary>
    private static T? Get<T>(Dictionary<string, T>? data, string paramName) =>
        data is null ? default : data.GetValueOrDefault(paramName);

    /// <summary>Adds a value. An existing name is an error unless <paramref name="rewrite"/> is set.</summary>
    private static void Add<T>(ref Dictionary<string, T>? data, string paramName, T value, bool rewrite)
    {
        // The dictionary is passed by ref so that a new one lands in the caller's field; otherwise
        // the first value of a type would be lost.
        data ??= [];
        if (rewrite)
            data[paramName] = value;
        else
            data.Add(paramName, value);
    }

    /// <summary>
    /// Writes nothing for a type without values, so an empty store prints only its heading. A null
    /// value prints as empty brackets, and floats follow the current culture, so 0.5 may read 0,5.
    /// </summary>
    private static void Describe<T>(StringBuilder text, string typeName, Dictionary<string, T>? data)
    {
        if (data is null or { Count: 0 })
            return;

        text.AppendLine($"[{typeName}] data : ");
        foreach ((string key, T value) in data)
            text.AppendLine($"<[{key}] : [{value}]>");

        text.AppendLine("------------");
    }

    public string? GetString(string paramName) => Get(_stringData, paramName);

    public void AddString(string paramName, string? value, bool rewrite) => Add(ref _stringData, paramName, value, rewrite);

    public void RemoveString(string paramName) => _stringData?.Remove(paramName);

    public bool HasString(string paramName) => _stringData?.ContainsKey(paramName) ?? false;

    public int GetInt(string paramName) => Get(_integerData, paramName);

    public void AddInt(string paramName, int value, bool rewrite) => Add(ref _integerData, paramName, value, rewrite);

    /// <summary>
    /// Removing a name that is not there does nothing.
    /// </summary>
    public void RemoveInt(string paramName) => _integerData?.Remove(paramName);

    public bool HasInt(string paramName) => _integerData?.ContainsKey(paramName) ?? false;

    public float GetFloat(string paramName) => Get(_floatData, paramName);

    public void AddFloat(string paramName, float value, bool rewrite) => Add(ref _floatData, paramName, value, rewrite);

    public void RemoveFloat(string paramName) => _floatData?.Remove(paramName);

    public bool HasFloat(string paramName) => _floatData?.ContainsKey(paramName) ?? false;

    public bool GetBool(string paramName) => Get(_booleanData, paramName);

    public void AddBool(string paramName, bool value, bool rewrite) => Add(ref _booleanData, paramName, value, rewrite);

    public void RemoveBool(string paramName) => _booleanData?.Remove(paramName);

    public bool HasBool(string paramName) => _booleanData?.ContainsKey(paramName) ?? false;

    public object? GetObject(string paramName) => Get(_objectData, paramName);

    /// <summary>
    /// Without rewrite, a name stored with null still counts as taken, and adding it again throws.
    /// </summary>
    public void AddObject(string paramName, object? value, bool rewrite) => Add(ref _objectData, paramName, value, rewrite);

    public void RemoveObject(string paramName) => _objectData?.Remove(paramName);

    public bool HasObject(string paramName) => _objectData?.ContainsKey(paramName) ?? false;

    /// <summary>The names of the types that can be kept.</summary>
    public static class TypeName
    {
        public const string String = "String";
        public const string Integer = "Integer";
        public const string Float = "Float";
        public const string Boolean = "Boolean";
        public const string Object = "Object";

        public static readonly IReadOnlyList<string> Names = [String, Integer, Float, Boolean, Object];
        /// <summary>
        /// Must stay below Names: static fields are initialised in the order they are written, and
        /// a null Names would make the HashSet constructor throw.
        /// </summary>
        public static readonly IReadOnlySet<string> Values = new HashSet<string>(Names);

        /// <summary>
        /// Compares with exact case, so "Integer" is valid and "integer" is not.
        /// </summary>
        public static bool IsValid(string typeName) => Values.Contains(typeName);
    }
}

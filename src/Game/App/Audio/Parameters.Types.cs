/*
 * Reads, adds, removes and tests named values of five types, each type in its own dictionary.
 * Getters and adders share the generic Get and Add, and adding is what creates a dictionary.
 * Removing and testing go straight to the dictionary and treat one that is still null as holding
 * nothing.
 */
namespace Tilewind.App.Audio;

// A value that is missing is empty, 0 or false.
public sealed partial class Parameters
{
    /// <summary>
    /// A stored null and a missing name both give null; HasString tells them apart.
    /// </summary>
    public string? GetString(string paramName) => Get(_stringData, paramName);

    public void AddString(string paramName, string? value, bool rewrite) => Add(ref _stringData, paramName, value, rewrite);

    public void RemoveString(string paramName) => _stringData?.Remove(paramName);

    public bool HasString(string paramName) => _stringData?.ContainsKey(paramName) ?? false;

    public int GetInt(string paramName) => Get(_integerData, paramName);

    /// <summary>
    /// With rewrite false, a name that already has an int throws and keeps its old value; a float
    /// of the same name does not matter.
    /// </summary>
    public void AddInt(string paramName, int value, bool rewrite) => Add(ref _integerData, paramName, value, rewrite);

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

    public void AddObject(string paramName, object? value, bool rewrite) => Add(ref _objectData, paramName, value, rewrite);

    public void RemoveObject(string paramName) => _objectData?.Remove(paramName);

    public bool HasObject(string paramName) => _objectData?.ContainsKey(paramName) ?? false;
}

/*
 * Gives each audio context a private store of named values and forwards the typed get, add, remove
 * and has methods to it. Derived classes can't reach the store directly, so they read and change
 * it through these methods. The methods are virtual and don't call one another: a class that
 * overrides GetInt, for example, has to override HasInt too if both are to agree.
 */
namespace Tilewind.App.Audio;

/// <summary>The base of an audio context that carries values of its own.</summary>
public abstract class BaseAudioContext
{
    private readonly Parameters _holder = new();

    public override string ToString() => _holder.ToString();

    /// <summary>
    /// A fixed answer, not a stored value; a derived class changes it by overriding.
    /// </summary>
    public virtual bool IsAlwaysLoopContext() => false;

    public virtual string? GetString(string paramName) => _holder.GetString(paramName);

    public virtual int GetInt(string paramName) => _holder.GetInt(paramName);

    public virtual float GetFloat(string paramName) => _holder.GetFloat(paramName);

    public virtual bool GetBool(string paramName) => _holder.GetBool(paramName);

    public virtual object? GetObject(string paramName) => _holder.GetObject(paramName);

    /// <summary>
    /// Here and in the other Add methods, rewrite is only passed on; the store decides what it
    /// does.
    /// </summary>
    public virtual void AddString(string paramName, string? value, bool rewrite) => _holder.AddString(paramName, value, rewrite);

    public virtual void AddInt(string paramName, int value, bool rewrite) => _holder.AddInt(paramName, value, rewrite);

    public virtual void AddFloat(string paramName, float value, bool rewrite) => _holder.AddFloat(paramName, value, rewrite);

    public virtual void AddBool(string paramName, bool value, bool rewrite) => _holder.AddBool(paramName, value, rewrite);

    public virtual void AddObject(string paramName, object? value, bool rewrite) => _holder.AddObject(paramName, value, rewrite);

    public virtual void RemoveString(string paramName) => _holder.RemoveString(paramName);

    public virtual void RemoveInt(string paramName) => _holder.RemoveInt(paramName);

    public virtual void RemoveFloat(string paramName) => _holder.RemoveFloat(paramName);

    public virtual void RemoveBool(string paramName) => _holder.RemoveBool(paramName);

    public virtual void RemoveObject(string paramName) => _holder.RemoveObject(paramName);

    public virtual bool HasString(string paramName) => _holder.HasString(paramName);

    public virtual bool HasInt(string paramName) => _holder.HasInt(paramName);

    public virtual bool HasFloat(string paramName) => _holder.HasFloat(paramName);

    public virtual bool HasBool(string paramName) => _holder.HasBool(paramName);

    public virtual bool HasObject(string paramName) => _holder.HasObject(paramName);

    public virtual void ClearAll() => _holder.ClearAll();

    /// <summary>
    /// Looks only at the store, so a derived class with fields of its own has to override this,
    /// ClearAll and ToString to include them.
    /// </summary>
    public virtual bool IsEmpty() => _holder.IsEmpty();
}

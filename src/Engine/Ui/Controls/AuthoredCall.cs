using System.Reflection;
using Engine.Loop;
using Engine.Scene;

namespace Engine.Ui.Controls;

/// <summary>A call that belongs to a template: each copy makes it to its own part.</summary>
[AuthoredRecord]
public sealed class AuthoredCall
{
    [Authored]
    private Component? _target;

    [Authored]
    private Action<Component>? _run;

    /// <summary>The call may not capture anything: whatever it captured would be the template's and not the copy's.</summary>
    public static AuthoredCall To<T>(T target, Action<T> call)
        where T : Component
    {
        const BindingFlags fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        if (call.Target is { } closure && closure.GetType().GetFields(fields).Length > 0)
            throw new ArgumentException("A call bound in a template captures nothing: write a static lambda", nameof(call));

        return new AuthoredCall { _target = target, _run = component => call((T)component) };
    }

    public void Make()
    {
        if (_target.IsAlive() && _run is not null)
            GameLoop.Guard(_run, _target);
    }
}

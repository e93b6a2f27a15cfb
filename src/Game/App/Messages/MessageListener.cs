using System.Collections.Concurrent;
using System.Reflection;
using Tilewind.Core.Bus;

namespace Tilewind.App.Messages;

/// <summary>Holds the method and only a weak reference to its object.</summary>
internal sealed class MessageListener<T> : IMessageListener
    where T : class, IEvent
{
    // Delegates that call a method on any object of its class. Cached, because reflection is too slow for every message.
    private static readonly ConcurrentDictionary<MethodInfo, Func<object, T, Task?>> s_calls = new();

    private readonly EngineWeakReference _targetReference;
    private readonly MethodInfo _methodInfo;
    private readonly Func<object, T, Task?> _call;

    public MessageListener(Delegate listener)
    {
        _targetReference = new EngineWeakReference(listener.Target!);
        _methodInfo = listener.Method;
        _call = s_calls.GetOrAdd(_methodInfo, static (method, type) => MakeCall(method, type), listener.Target!.GetType());
    }

    public IDisposable? Subscription { get; set; }

    public bool IsAlive => _targetReference.Target.IsAlive();

    public object? Target => _targetReference.Target;

    public void Invoke(T message)
    {
        if (Target is { } target && target.IsAlive())
            _call(target, message);
    }

    public Task InvokeAsync(T message) =>
        Target is { } target && target.IsAlive() ? _call(target, message) ?? Task.CompletedTask : Task.CompletedTask;

    /// <remarks>One method can listen to several kinds of messages, which are told apart by the type of the delegate.</remarks>
    public bool EqualsDelegate(Delegate listener) =>
        IsAlive && listener is Action<T> or Func<T, Task> && listener.Method == _methodInfo && ReferenceEquals(listener.Target, Target);

    public void Dispose() => Subscription?.Dispose();

    private static Func<object, T, Task?> MakeCall(MethodInfo method, Type targetType)
    {
        MethodInfo maker = typeof(MessageListener<T>)
            .GetMethod(nameof(MakeTypedCall), BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(method.DeclaringType ?? targetType);
        return (Func<object, T, Task?>)maker.Invoke(null, [method])!;
    }

    private static Func<object, T, Task?> MakeTypedCall<TTarget>(MethodInfo method)
        where TTarget : class
    {
        if (typeof(Task).IsAssignableFrom(method.ReturnType))
        {
            var asyncCall = method.CreateDelegate<Func<TTarget, T, Task?>>();
            return (target, message) => asyncCall((TTarget)target, message);
        }

        var call = method.CreateDelegate<Action<TTarget, T>>();
        return (target, message) =>
        {
            call((TTarget)target, message);
            return null;
        };
    }
}

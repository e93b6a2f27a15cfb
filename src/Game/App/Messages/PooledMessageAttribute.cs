namespace Tilewind.App.Messages;

/// <summary>Gives a message class a pool, so that senders can take it from <see cref="IEventDispatcher.GetMessage"/>.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class PooledMessageAttribute : Attribute;

using Tilewind.App.Messages;

namespace Tilewind.Meta.Tutorials;

/// <summary>A tutorial wants the super boost filled up to a share, from 0 to 1.</summary>
[PooledMessage]
public sealed class SuperBoostProgressSetterEvent : Message<float>;

using Tilewind.App.Messages;

namespace Tilewind.Meta.Tutorials;

/// <summary>Sent by a tutorial to fill the super boost up to a fraction, from 0 to 1.</summary>
[PooledMessage]
public sealed class SuperBoostProgressSetterEvent : Message<float>;

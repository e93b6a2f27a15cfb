using Tilewind.App.Messages;

namespace Tilewind.Meta.Lives;

/// <summary>Sent when a life has been refilled.</summary>
public sealed class LifeRefillEvent : Message;

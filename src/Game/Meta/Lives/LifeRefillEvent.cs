using Tilewind.App.Messages;

namespace Tilewind.Meta.Lives;

/// <summary>A life has come back.</summary>
public sealed class LifeRefillEvent : Message;

using Tilewind.App.Messages;

namespace Tilewind.Meta.Wallet;

/// <summary>A life has come back.</summary>
public sealed class LifeRefillEvent : Message;

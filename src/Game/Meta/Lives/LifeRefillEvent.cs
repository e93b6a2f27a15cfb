using Tilewind.App.Messages;

namespace Tilewind.Meta.Lives;

/// <summary>Says that a life has come back.</summary>
/// <remarks>The game does not send it, but announces new lives by <see cref="ILivesManager.LifeCountChangeEvent"/>.</remarks>
public sealed class LifeRefillEvent : Message;

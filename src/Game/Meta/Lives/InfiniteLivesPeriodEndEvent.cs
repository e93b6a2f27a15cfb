using Tilewind.App.Messages;

namespace Tilewind.Meta.Lives;

/// <summary>Says that a period of unlimited lives has ended.</summary>
/// <remarks>The game does not send it, but announces the end by <see cref="ILivesManager.LifeCountChangeEvent"/>.</remarks>
public sealed class InfiniteLivesPeriodEndEvent : Message;

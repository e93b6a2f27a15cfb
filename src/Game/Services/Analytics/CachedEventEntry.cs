namespace Tilewind.Services.Analytics;

/// <summary>An event that was logged before the analytics services were initialised.</summary>
/// <param name="ServiceName">The class name of its one service, or <see cref="Analytics.BaseServiceName"/>.</param>
/// <param name="Event">The event.</param>
internal readonly record struct CachedEventEntry(string ServiceName, BaseEvent Event);

using Tilewind.App.Contexts;

namespace Tilewind.Services.Ads;

/// <summary>The context of the ad services: their manager, on top of the application context.</summary>
public sealed class AdsServicesContext : EngineContext;

using Tilewind.App.Startup;

namespace Tilewind.Services.Analytics;

/// <summary>Analytics services and the monitors that feed them.</summary>
internal sealed class AnalyticsFeature : Feature;

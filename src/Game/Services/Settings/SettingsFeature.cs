using Tilewind.App.Startup;

namespace Tilewind.Services.Settings;

/// <summary>The player's settings and the device's services.</summary>
internal sealed class SettingsFeature : Feature;

using Engine.Storage;
using Tilewind.Debug;

namespace Tilewind.App.Constants;

/// <summary>Exposes the build's flags and the environment of this run.</summary>
/// <remarks>The debug, logging and cheat flags are set exactly while the debug tools are installed.</remarks>
public static class AppDefinesConverter
{
    public const string PrefsKey = "LastSelectedEnvType";

    private static readonly ProcessValue<EnvType> s_previousSelectedEnvType = new(EnvType.Dev);
    private static readonly ProcessValue<EnvType> s_selectedEnvType = new(EnvType.Prod);

    /// <summary>Debug builds remember the environment of their last run and clear the bundle cache when it changes.</summary>
    public static bool QzvDebugBuild => DebugHooks.Tools is not null;

    /// <summary>Whether the debug console and verbose logging are enabled.</summary>
    public static bool QzvLog => DebugHooks.Tools is not null;

    public static bool EngineEditor => false;

    public static bool EngineStandalone => true;

    public static bool EngineIos => false;

    public static bool EngineAndroid => false;

    public static bool EngineAndroidDevice => false;

    public static bool EngineIphone => false;

    public static bool ConfigCheck => false;

    public static bool RpcCommandFakeServer => false;

    public static bool Cheats => DebugHooks.Tools is not null;

    public static bool MmpEnabled => true;

    public static bool AmplitudeLogs => false;

    public static bool EngineCloudBuild => false;

    public static bool Prod => s_selectedEnvType.Value == EnvType.Prod;

    public static bool Staging => s_selectedEnvType.Value == EnvType.Staging;

    public static bool MobileNotEditor => !EngineEditor && (EngineAndroid || EngineIos);

    public static bool QzvAdsTestAndNotProd => false;

    public static void SelectEnvType(EnvType env) => s_selectedEnvType.Value = env;

    public static void ReadLastSelectedEnvType() =>
        s_previousSelectedEnvType.Value = (EnvType)Preferences.GetInt(PrefsKey, (int)s_selectedEnvType.Value);

    public static void CacheLastUsedEnvType()
    {
        Preferences.Set(PrefsKey, (int)s_selectedEnvType.Value);
        Preferences.Save();
        s_previousSelectedEnvType.Value = s_selectedEnvType.Value;
    }

    public static bool WasEnvTypeChanged() => s_previousSelectedEnvType.Value != s_selectedEnvType.Value;
}

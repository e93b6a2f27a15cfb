using Engine.Storage;
using Tilewind.App.Constants;

namespace Tilewind.Debug.Levels;

/// <summary>What developers have switched on for levels.</summary>
public static class DebugMatch3Settings
{
    /// <summary>Whether forced wins may be recorded too.</summary>
    public static bool IsDebugRecording => AppDefinesConverter.QzvDebugBuild && Preferences.GetInt("match3/recording") == 1;
}

using Engine.Storage;
using Tilewind.App.Constants;

namespace Tilewind.DevTools.Debugging.Levels;

/// <summary>The developer's switches for levels, kept in the preferences.</summary>
internal static class DebugMatch3Settings
{
    private const string RecordingKey = "match3/recording";

    /// <summary>Whether forced wins may be recorded too.</summary>
    public static bool IsDebugRecording => AppDefinesConverter.QzvDebugBuild && Preferences.GetInt(RecordingKey) == 1;

    public static void SetDebugRecording(bool on)
    {
        Preferences.Set(RecordingKey, on ? 1 : 0);
        Preferences.Save();
    }
}

/*
 * Gives each screen a bit of its own, so that groups combine by OR: Levels is 64 + 8192 = 8256.
 */
namespace Tilewind.Ui.Screens;

/// <summary>The full screens, and groups of them.</summary>
[Flags]
public enum ScreenType
{
    None = 0,
    LoadingScreen = 1,
    LevelScreen = 64,
    DebugScreen = 128,
    SideMapLevelScreen = 8192,
    SideMapScreen = 16384,
    EpisodeScreen = 1048576,

    SideMap = SideMapLevelScreen | SideMapScreen,
    Map = EpisodeScreen | SideMapScreen,
    Levels = LevelScreen | SideMapLevelScreen,
    FullHudScreen = Map,
    All = -1,
}

namespace Tilewind.Levels.Screens;

public static class Match3Constants
{
    /// <summary>The tag under which the level's context holds its camera.</summary>
    public const string LevelCameraTag = "LevelCameraTag";
}

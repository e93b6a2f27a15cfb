namespace Tilewind.Levels.Screens;

public static class Match3Constants
{
    /// <summary>Under this tag the services of a level hold its camera.</summary>
    public const string LevelCameraTag = "LevelCameraTag";
}

namespace Tilewind.Match3.Model.Levels;

/// <summary>Loads level files, one at a time.</summary>
public interface ILevelLoader
{
    /// <summary>Completes when the level and the global spawners are loaded; throws if loading fails.</summary>
    /// <param name="fullName">The folder and name of the level file.</param>
    Task LoadLevelAsync(string fullName, CancellationToken cancel);

    /// <summary>The level that was loaded last.</summary>
    ILevel GetLoadedLevel();
}

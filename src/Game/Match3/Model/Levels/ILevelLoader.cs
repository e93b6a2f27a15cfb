namespace Tilewind.Match3.Model.Levels;

/// <summary>Brings levels into memory, one at a time.</summary>
public interface ILevelLoader
{
    /// <summary>Ends when the level and the spawners of the game are ready, or fails.</summary>
    /// <param name="fullName">The folder and name of the level file.</param>
    Task LoadLevelAsync(string fullName, CancellationToken cancel);

    /// <summary>The level that was loaded last.</summary>
    ILevel GetLoadedLevel();
}
